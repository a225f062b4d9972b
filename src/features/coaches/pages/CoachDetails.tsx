/*
 * Shows one coach: picture, name, languages, chat, introduction, contacts, sports and venues, then
 * the coach's programmes and other coaches. What the opener passed is drawn until the full record
 * arrives and replaces it. The part at the end, Further, mounts a moment after the rest and starts
 * its own two queries then. A failed load takes over the page only if there is nothing to show;
 * otherwise its card stands among the content.
 */
import { useDeferredValue } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { createCoachChat } from '../../../services/chat';
import {
  getCoachById,
  getCoachFilter,
  getCoachProgramFilter,
  type CoachProfile,
} from '../../../services/coaching';
import { HtmlText } from '../../../shell/HtmlText';
import { useServiceQuery } from '../../../shell/load';
import { Loaded } from '../../../shell/Loaded';
import { goBack } from '../../../shell/navigate';
import { useUser } from '../../../store/store';
import { Button } from '../../../ui/Button';
import { Chip } from '../../../ui/Chip';
import { FailedCard } from '../../../ui/FailedCard';
import { Guard } from '../../../ui/Guard';
import { PageOutline } from '../../../ui/PageOutline';
import { Screen } from '../../../ui/Screen';
import { Section } from '../../../ui/Section';
import { Strip } from '../../../ui/Strip';
import { Text } from '../../../ui/Text';
import { Colors, space } from '../../../ui/theme';
import { useOpenChat } from '../../chat';
import { Coaches } from '../CoachStrips';
import { Cover } from '../Cover';
import { ProgramCard } from '../ProgramCard';
import { ProgramOutlines } from '../ProgramOutlines';
import { Sports, Venues } from './Badges';
import { Contacts } from './Contacts';

interface Props {
  id: string;
  coach?: CoachProfile; // what the opener knows: it shows at once
}

export default function CoachDetails({ id, coach: known }: Props) {
  // Asked for even if the opener passed a coach, since that record may hold less than the full
  // one.
  const { data, failure, refresh } = useServiceQuery(getCoachById, [id]);
  const coach = data ?? known;
  const { height } = useWindowDimensions();
  // False in the first render, then true in a deferred one. The top of the page is on screen
  // before Further has to render.
  const isWhole = useDeferredValue(true, false); // what lies below the window's end comes a moment later

  // Once there is data, a later failure shows no card: the page keeps what it has.
  const failed = failure && !data && (
    <FailedCard title="The coach did not load" reason={failure.message} onRetry={refresh} />
  );
  // Nothing is known yet, so the outline or the failure fills the page. With a failure there is no
  // picture for the header to lie over, hence overPicture turns off.
  if (!coach) {
    return (
      <Screen overPicture={!failed} title="Coach" onBack={goBack}>
        {failed ?? <PageOutline height={height / 2} />}
      </Screen>
    );
  }
  // Optional lists fall back to empty ones, because the opener's record may lack them. The chat
  // button needs a number and is left out without one.
  return (
    <Screen overPicture title="Coach" onBack={goBack}>
      <Cover source={coach.image} art="avatar" overlap={0.13} />
      <View style={styles.who}>
        <Text role="heading" look="title" center style={styles.name}>
          {coach.name}
        </Text>
        <Languages names={coach.languages ?? []} />
      </View>
      {coach.mobileno !== undefined && <ChatWithCoach number={coach.mobileno} />}
      {failed}
      <Section title="Introduction">
        <HtmlText html={coach.bio} color={Colors.light_blueGrey} />
        <Contacts coach={coach} />
        <HtmlText html={coach.extra_info} color={Colors.active} />
      </Section>
      <Sports names={coach.sport_type ?? []} />
      <Venues title="Available Venue" clubs={coach.venues ?? []} />
      {isWhole && <Further coachId={id} />}
    </Screen>
  );
}

/**
 * Up to three languages wrap, centred, below the name. From the fourth on they go into a strip,
 * which keeps them from taking more rows.
 */
function Languages({ names }: { names: string[] }) {
  const badges = names.map(name => <Chip key={name} title={name} />);
  return names.length > 3 ? <Strip gap={space.s}>{badges}</Strip> : <View style={styles.few}>{badges}</View>;
}

/**
 * A component of its own, so that the chat hooks run just for a coach with a number; a hook can't
 * stand behind a condition in the page itself.
 */
function ChatWithCoach({ number }: { number: number }) {
  const userId = useUser()?._id ?? '';
  const { run, isRunning } = useOpenChat(createCoachChat);
  return (
    <Button
      title="Chat with Coach"
      icon="chat-circle-dots"
      busy={isRunning}
      onPress={() => run(userId, number)}
    />
  );
}

// Not every coach has programmes: the other coaches wait for that answer, so that they are not pushed down.
function Further({ coachId }: { coachId: string }) {
  const programs = useServiceQuery(getCoachProgramFilter, [{ coach: coachId }]);
  // Asked for at the same time as the programmes, not after them. Only the drawing waits, so the
  // wait is as long as the slower of the two and not their sum.
  const coaches = useServiceQuery(getCoachFilter, [{}]);
  // A failed programme query ends the wait as well, since it is no longer loading. Each programme
  // has its own Guard, so that one that can't be drawn doesn't take the others with it. The coach
  // of this page is filtered out of the others.
  return (
    <>
      <Loaded of={programs} name="The programmes" outline={<ProgramOutlines count={1} />}>
        {found => (
          <Section title="Available Programs">
            {found.map(program => (
              <Guard key={program._id} of={program}>
                <ProgramCard program={program} />
              </Guard>
            ))}
          </Section>
        )}
      </Loaded>
      {!programs.isLoading && (
        <Loaded of={coaches} name="The other coaches" outline={null}>
          {all => (
            <Coaches
              title="Other Coaches"
              hasViewAll={false}
              coaches={all.filter(({ _id }) => _id !== coachId)}
            />
          )}
        </Loaded>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  who: { gap: space.s, marginBottom: space.xs },
  name: { textTransform: 'capitalize' },
  few: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: space.s },
});
