import { useDeferredValue, useEffect } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { loadConfiguration } from '../../../../shell/configuration';
import { LinkedText } from '../../../../shell/LinkedText';
import { Card } from '../../../../ui/Card';
import { CardStrip } from '../../../../ui/CardStrip';
import { Section } from '../../../../ui/Section';
import { space } from '../../../../ui/theme';
import { EventsCardV3 } from '../../../events';
import { TabPage } from '../../TabPage';
import { useTournament, type OfTournament } from '../../useTournament';
import { Categories } from './Categories';
import { Facts } from './Facts';
import { Official } from './Official';
import { Registration } from './Registration';
import { Venues } from './Venues';

// What is it, when, where, and may I play?
export function Information(home: OfTournament) {
  const { tournament } = home;
  const {
    organizer_details: organiser,
    referee_details: referee,
    tournament_description: about,
  } = tournament;
  const isWhole = useDeferredValue(true, false); // what lies below the window's end comes a moment later
  useEffect(() => void loadConfiguration(), []);

  return (
    <TabPage>
      <Facts tournament={tournament} />
      <Categories {...home} />
      <Registration {...home} />
      <View style={styles.apart}>
        <Official post="Organizer" isPostFirst person={organiser} />
      </View>
      {about ? (
        <Section title="About Event">
          <LinkedText tone="second">{about}</LinkedText>
        </Section>
      ) : null}
      {referee?.fullName ? (
        <Card style={styles.apart}>
          <Official post="Referee" person={referee} />
        </Card>
      ) : null}
      {isWhole && <Venues tournament={tournament} />}
      {isWhole && <MoreTournaments id={tournament._id} />}
    </TabPage>
  );
}

function MoreTournaments({ id }: { id: string }) {
  const { width } = useWindowDimensions();
  return (
    <CardStrip
      title="Explore More Tournaments"
      items={useTournament(id).data?.others ?? []}
      idOf={({ _id }) => _id}
      card={other => <EventsCardV3 event={other} />}
      width={width * 0.9}
      gap={10}
    />
  );
}

const styles = StyleSheet.create({ apart: { marginTop: space.xs } });
