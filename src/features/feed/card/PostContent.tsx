import { use, useState } from 'react';
import { StyleSheet } from 'react-native';

import { LinkedText } from '../../../shell/LinkedText';
import { Text } from '../../../ui/Text';
import { Fonts } from '../../../ui/theme';
import { Touch } from '../../../ui/Touch';
import { Host } from '../host';
import { titleOf, type KnownPost } from '../posts/post';
import { isCut } from './caption';

export function PostContent({ post }: { post: KnownPost }) {
  const host = use(Host);
  const [isWhole, setWhole] = useState(false);
  const more = isWhole ? 'Show less' : 'Show more';
  return (
    <>
      <LinkedText lines={isWhole ? undefined : 2} onHashtag={host.search} style={styles.words}>
        {post.caption}
      </LinkedText>
      {isCut(post.caption) && (
        <Touch
          label={`${more}: ${titleOf(post)}`}
          height={24}
          onPress={() => setWhole(!isWhole)}
          style={styles.more}
        >
          <Text tone="second" style={styles.title}>
            {more}
          </Text>
        </Touch>
      )}
    </>
  );
}

// The room of a fingertip around "Show more" must not take the presses of the links above it.
const styles = StyleSheet.create({
  words: { zIndex: 2 },
  more: { zIndex: 1, alignSelf: 'flex-start' },
  title: { fontFamily: Fonts.medium, lineHeight: 24 },
});
