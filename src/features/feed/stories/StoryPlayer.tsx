import { useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { Story } from '../../../services/feed';
import { useUser } from '../../../store/store';
import { AboveKeyboard } from '../../../ui/AboveKeyboard';
import { Avatar } from '../../../ui/Avatar';
import { Gradient } from '../../../ui/Gradient';
import { IconButton } from '../../../ui/IconButton';
import { Layer } from '../../../ui/layers/Layer';
import { Text } from '../../../ui/Text';
import { Colors, space } from '../../../ui/theme';
import { faceOf } from '../author';
import { stepFrom } from './order';
import { saveSeenStory } from './seen';
import { Steps } from './Steps';
import { StoryBars } from './StoryBars';
import { StoryMedium } from './StoryMedium';
import { StoryReply } from './StoryReply';

interface Props {
  isOpen: boolean;
  lists: Story[][]; // one for each author; they keep the order that they have when it opens
  first?: number; // the author to begin with
  rests?: boolean; // stays on its first and last story, where it would otherwise close
  onClose: () => void;
}

export const StoryPlayer = ({ isOpen, ...player }: Props) => (
  <Layer isOpen={isOpen} onClose={player.onClose} label="Stories" mask={Colors.black}>
    {presence => (
      <Animated.View style={[styles.fill, { opacity: presence }]}>
        <Playing {...player} />
      </Animated.View>
    )}
  </Layer>
);

function Playing({ lists: given, first = 0, rests, onClose }: Omit<Props, 'isOpen'>) {
  const [lists] = useState(given);
  const [place, setPlace] = useState({ author: first, story: 0 });
  const [rest, setRest] = useState<'start' | 'end'>();
  const [shown, setShown] = useState<object>(); // the place whose medium has loaded, or failed to
  const [isReplying, setReplying] = useState(false);
  const insets = useSafeAreaInsets();
  const user = useUser();
  const stories = lists[place.author] ?? [];
  const story = stories[place.story];

  function step(by: 1 | -1) {
    const next = stepFrom(place, by, lists);
    if (next) setPlace(next);
    else if (!rests) onClose();
    setRest(next ? undefined : by > 0 ? 'end' : 'start');
  }

  if (!story) return null;
  const author = faceOf(story.user);
  const sides = { paddingLeft: insets.left || 10, paddingRight: insets.right || 10 };
  return (
    <>
      <StoryMedium
        key={story.storyId}
        story={story}
        isPaused={isReplying}
        onSettled={isShown => {
          setShown(place);
          if (isShown) saveSeenStory(story.storyId);
        }}
      />
      <Steps onStep={step} />
      <AboveKeyboard pointerEvents="box-none" style={styles.fill}>
        <View pointerEvents="box-none" style={styles.fill}>
          {story.userId !== user?._id && (
            <StoryReply story={story} isReplying={isReplying} onReplying={setReplying} />
          )}
        </View>
      </AboveKeyboard>
      <View pointerEvents="none" style={[styles.top, { height: insets.top + 140 }]}>
        <Gradient down colors={['#000000B3', '#00000000']} />
      </View>
      <View pointerEvents="box-none" style={[styles.top, sides, { paddingTop: insets.top + 10 }]}>
        <StoryBars
          key={`${story.storyId} ${rest}`}
          count={stories.length}
          at={place.story + (rest === 'end' ? 1 : 0)}
          isRunning={shown === place && !isReplying && !rest}
          onEnd={() => step(1)}
        />
        <View pointerEvents="box-none" style={styles.author}>
          <Avatar {...author} size={30} />
          <Text look="strong" lines={1} style={styles.fill}>
            {author.name}
          </Text>
          <IconButton icon="x" label="Close" look="overPicture" onPress={onClose} />
        </View>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  top: { position: 'absolute', top: 0, left: 0, right: 0, gap: space.s },
  author: { flexDirection: 'row', alignItems: 'center', gap: space.s },
});
