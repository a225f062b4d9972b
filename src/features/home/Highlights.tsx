import { StyleSheet, View } from 'react-native';

import { sendCleverTapEvent } from '../../shell/analytics';
import { opens } from '../../shell/opens';
import { useStore } from '../../store/store';
import type { art } from '../../ui/art';
import { Card } from '../../ui/Card';
import { Picture } from '../../ui/Picture';
import { Text } from '../../ui/Text';
import { space } from '../../ui/theme';

export function Highlights() {
  const { homeBookCourtMsg, homeCreateMatchMsg } = useStore(state => state.UserInfo.socialConfig);
  return (
    <View style={styles.row}>
      <Highlight
        picture="club"
        title="Book a court"
        text={homeBookCourtMsg ?? 'If you already know your teammate or opponent.'}
        event="Book Court Button"
        open={opens('Play')}
      />
      <Highlight
        picture="create-match"
        title="Create match"
        text={homeCreateMatchMsg ?? 'If you want to find a player who matches your level.'}
        event="Matchmaking Button"
        open={opens('CreateMatches', { selectedMatchMode: 'public' })}
      />
    </View>
  );
}

interface Props {
  picture: keyof typeof art;
  title: string;
  text: string;
  event: string;
  open: () => void;
}

const Highlight = ({ picture, title, text, event, open }: Props) => (
  <Card
    flush
    onPress={() => {
      sendCleverTapEvent(event);
      open();
    }}
    style={styles.card}
  >
    <Picture art={picture} height={92} />
    <View style={styles.words}>
      <Text look="heading" lines={1}>
        {title}
      </Text>
      <Text look="note" tone="second">
        {text}
      </Text>
    </View>
  </Card>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space.m },
  card: { flex: 1 },
  words: { gap: space.xs, padding: space.m },
});
