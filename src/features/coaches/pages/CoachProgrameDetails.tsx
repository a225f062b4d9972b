/*
 * Shows one coaching programme and lets the player pick a session to enquire about. The opener's
 * record is drawn first and gives way to the loaded one. The picked session's id is the page's own
 * state: Sessions sets it, and the session found by it goes back to Sessions as the mark and to
 * EnquireNow at the foot as the subject of the enquiry.
 */
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { clubTime } from '../../../rules/clubTime';
import { getCoachProgramsById, type CoachingProgram } from '../../../services/coaching';
import { HtmlText } from '../../../shell/HtmlText';
import { useServiceQuery } from '../../../shell/load';
import { goBack } from '../../../shell/navigate';
import { FailedCard } from '../../../ui/FailedCard';
import { FoldingCard } from '../../../ui/FoldingCard';
import { IntoView } from '../../../ui/IntoView';
import { PageOutline } from '../../../ui/PageOutline';
import { PageTitle } from '../../../ui/PageTitle';
import { Picture } from '../../../ui/Picture';
import { Screen } from '../../../ui/Screen';
import { Section } from '../../../ui/Section';
import { Text } from '../../../ui/Text';
import { Colors, space } from '../../../ui/theme';
import { CoachCard, coachSize } from '../CoachCard';
import { Sports, Venues } from './Badges';
import { EnquireNow } from './EnquireNow';
import { Sessions } from './Sessions';

interface Props {
  id: string;
  program?: CoachingProgram; // what the opener knows: it shows at once
}

/**
 * An empty result is dropped where the two dates are joined, so a programme with just one date
 * shows no dash.
 */
const day = (date?: string) => clubTime(date, 'MMMM DD, YYYY');

export default function CoachProgrameDetails({ id, program: known }: Props) {
  const { data, failure, refresh } = useServiceQuery(getCoachProgramsById, [id]);
  const program = data ?? known;
  // The id is kept and not the session, because the loaded programme brings new session objects. A
  // choice made on the opener's record thus outlives the load.
  const [sessionId, select] = useState<string>();
  const { width } = useWindowDimensions();

  // Shown only while there is no loaded record. If the opener passed a programme, the card stands
  // among its content.
  const failed = failure && !data && (
    <FailedCard title="The programme did not load" reason={failure.message} onRetry={refresh} />
  );
  // The outline is as high as the window is wide, the size of the square picture that follows, so
  // the content below it moves little.
  if (!program) {
    return (
      <Screen overPicture={!failed} name="Coaching Program" onBack={goBack}>
        {failed ?? <PageOutline height={width} />}
      </Screen>
    );
  }

  const { title, image, start, end, description, sport_type, facility, sessions, coach, tandc } = program;
  // Undefined until one is picked, and also if the loaded programme no longer has it. EnquireNow
  // then asks for a choice again.
  const session = sessions?.find(({ _id }) => _id === sessionId);
  // The negative margins let the picture reach the window's edges: at a width of 400 they are -20
  // on each side. The terms get the remaining 90 percent, 360, less the card's padding on both
  // sides. "No Session Available" must not show too early: if the opener's record has no sessions,
  // the section stays empty until the loaded one has come.
  return (
    <Screen
      overPicture={Boolean(image)}
      onBack={goBack}
      foot={<EnquireNow program={program} session={session} />}
    >
      {image ? (
        <Picture
          source={image}
          art="padel-court"
          width={width}
          height={width}
          style={{ marginHorizontal: -0.05 * width }}
        />
      ) : null}
      <View style={styles.title}>
        <PageTitle>{title ?? 'Coaching Program'}</PageTitle>
        <Text tone="second">{[day(start), day(end)].filter(Boolean).join(' - ')}</Text>
      </View>
      {failed}
      <Section title="Introduction">
        <HtmlText html={description} color={Colors.light_blueGrey} />
      </Section>
      <Sports names={sport_type ? [sport_type] : []} />
      <Venues title="Available Venues" clubs={facility ? [facility] : []} />
      <Section title="Available Sessions">
        {(sessions ?? data) && (
          <Sessions sessions={sessions ?? []} selected={session} onSelect={({ _id }) => select(_id)} />
        )}
      </Section>
      {coach && (
        <Section title="Coach Details">
          <View style={styles.coach}>
            <CoachCard coach={coach} hasShare={false} />
          </View>
        </Section>
      )}
      <View style={styles.terms}>
        <FoldingCard title="Terms & Conditions:" tone={Colors.active}>
          <HtmlText html={tandc} width={0.9 * width - 2 * space.m} color={Colors.light_blueGrey} />
          <IntoView height={200} />
        </FoldingCard>
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  title: { gap: space.xs, marginTop: space.xs },
  coach: { width: coachSize.width },
  terms: { marginTop: space.m },
});
