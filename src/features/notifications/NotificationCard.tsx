import { StyleSheet, View } from 'react-native';

import { convertTimestamp } from '../../rules/convertTimestamp';
import { givenUp } from '../../services/apiResult';
import type { Notification } from '../../services/notifications';
import { useAction } from '../../shell/act';
import { destinationOf } from '../../shell/destinations';
import { opener } from '../../shell/opens';
import { errorToast, successToast } from '../../shell/toast';
import { useUser } from '../../store/store';
import { Avatar } from '../../ui/Avatar';
import { Button } from '../../ui/Button';
import { Buttons } from '../../ui/Buttons';
import { Card, CardTitle } from '../../ui/Card';
import { useIsHere } from '../../ui/layers/navigation';
import { Picture } from '../../ui/Picture';
import { Text } from '../../ui/Text';
import { Colors, radius, space } from '../../ui/theme';
import { useNow } from '../../ui/useNow';
import { MatchCard } from '../matches';
import { answerNotification, isTooLate, questionOf, type Answer, type Question } from './answers';
import { noticeTexts } from './noticeTexts';
import { shortcutOf } from './shortcuts';

interface Props {
  notice: Notification;
  refresh: () => Promise<unknown>; // of the list
  isLocked: boolean; // an answer is on its way or was taken, even when the notice has not heard of it
  onLock: (isLocked: boolean) => void;
}

export function NotificationCard({ notice, ...list }: Props) {
  const user = useUser();
  const [title, subtitle] = noticeTexts(notice, user?.firstname);
  const { content, content_for = '', description, booking_id, imageURL, updatedAt } = notice;
  const isAboutMatch = /match/i.test(content_for) || description === 'Match Created Successfully';
  const showsMatch = content?._id && /^matchmakingscore(approval|update)$/.test(content_for);
  const now = useNow();
  const shortcut = shortcutOf(notice, now);
  const question = questionOf(notice);
  const open = opener(shortcut?.destination);
  return (
    <Card
      hasButtons
      onPress={
        isAboutMatch && !booking_id
          ? () => errorToast('Invalid Match Details')
          : opener(destinationOf({ notice }))
      }
      style={styles.card}
    >
      <CardTitle>
        <View style={styles.head}>
          {content?.profile_url ? (
            <Avatar picture={content.profile_url} />
          ) : (
            <View style={styles.logo}>
              <Picture art="mark" width={30} height={30} fit="contain" />
            </View>
          )}
          <View style={styles.words}>
            <Text look="strong">{title}</Text>
            <Text tone="second">{subtitle}</Text>
            <Text look="note" tone="third">
              {convertTimestamp(updatedAt, now)}
            </Text>
          </View>
        </View>
      </CardTitle>
      {showsMatch && <MatchCard match={content} isFacility={false} disable />}
      {imageURL && <Picture source={imageURL} height={150} round={radius.card} position="left" />}
      {shortcut && open && (
        <Button title={shortcut.title} of={title} look="outline" disabled={shortcut.isOver} onPress={open} />
      )}
      {question && <Answers title={title} notice={notice} question={question} {...list} />}
    </Card>
  );
}

function Answers({
  title,
  notice,
  question,
  refresh,
  isLocked,
  onLock,
}: Props & { title: string; question: Question }) {
  const userId = useUser()?._id ?? '';
  const isHere = useIsHere();
  const now = useNow();
  async function unlock() {
    await refresh();
    onLock(false);
  }
  async function send(given: Answer) {
    onLock(true);
    const outcome = await answerNotification(notice, userId, given);
    if (outcome === givenUp) void unlock();
    return outcome;
  }
  const answer = useAction(send, {
    async done(given) {
      const said = question.says?.[given];
      if (said) (said.isError ? errorToast : successToast)(said.text);
      await refresh();
      if (isHere()) question.next?.(notice, given);
    },
    async failed({ message }) {
      errorToast(message);
      await unlock();
    },
  });
  const disabled = isLocked || isTooLate(notice, question, now);
  return (
    <Buttons>
      <Button
        title="Accept"
        of={title}
        look="accept"
        disabled={disabled}
        onPress={() => answer.run('Accepted')}
      />
      <Button
        title="Reject"
        of={title}
        look="reject"
        disabled={disabled}
        onPress={() => answer.run('Rejected')}
      />
    </Buttons>
  );
}

const styles = StyleSheet.create({
  card: { gap: space.m },
  head: { flexDirection: 'row', gap: space.m },
  logo: {
    width: 50,
    height: 50,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: Colors.black,
  },
  words: { flex: 1, gap: 2 },
});
