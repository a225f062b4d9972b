import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { openOutside } from '../../../../platform/links';
import type { EventVenue, Tournament, TournamentVenue } from '../../../../services/events';
import { tell } from '../../../../shell/ask';
import { share } from '../../../../shell/share';
import type { IconName } from '../../../../ui/Icon';
import { IconButton } from '../../../../ui/IconButton';
import { IconLine } from '../../../../ui/IconLine';
import { Pressable } from '../../../../ui/Pressable';
import { Section } from '../../../../ui/Section';
import { Text } from '../../../../ui/Text';
import { Colors, height, space } from '../../../../ui/theme';
import { mapLink, VenueCard, VenueMap } from '../../../events';

const call = (phone: string) =>
  openOutside(`tel:${phone.replace(/[^\d+]/g, '')}`).catch(() =>
    tell('Calling is not supported on this device', 'Error'),
  );

const mail = (address: string) =>
  openOutside(`mailto:${encodeURIComponent(address)}`).catch(() =>
    tell('Unable to open email client. Please check if you have an email app installed.', 'Error'),
  );

// Its clubs come as a list, a place of the organiser's own as one record.
export function Venues({ tournament }: { tournament: Tournament }) {
  const { venue_details: venues = [] } = tournament;
  if (Array.isArray(venues) && venues.length === 0) return null;
  return (
    <Section title="Event Location">
      {Array.isArray(venues) ? (
        venues.map((club, at) => club && <Club key={at} place={club} tournament={tournament} />)
      ) : (
        <OwnPlace place={venues} tournament={tournament} />
      )}
    </Section>
  );
}

interface Props {
  place: TournamentVenue;
  tournament: Tournament;
}

function Club({ place: { name, city, location, profile_url }, tournament }: Props) {
  const { contact_details, user_details: creator } = tournament;
  const phone = String(contact_details?.phone ?? '');
  const ways = [creator?.mobileno, creator?.email].filter(Boolean).join(' | ');
  return (
    <Venue
      venue={{ name, address: city, location, image: profile_url }}
      action={
        phone !== '' && <Action icon="phone" label={`Call about ${name}`} onPress={() => call(phone)} />
      }
    >
      <Text tone="second" style={styles.creator}>
        {ways || 'User details not available'}
      </Text>
    </Venue>
  );
}

function OwnPlace({ place: { name, address, location, profile_url }, tournament }: Props) {
  const venue = { name, address, location, image: profile_url };
  const { name: person, phone, email } = tournament.contact_details ?? {};
  const shareIt = () => share('venue', { name: tournament.tournament_name, url: mapLink(venue) });
  return (
    <Venue venue={venue} action={<Action icon="navigation-arrow" label="Share location" onPress={shareIt} />}>
      {person ? <IconLine icon="user">{person}</IconLine> : null}
      <View style={styles.ways}>
        {phone ? <Way icon="phone" words={String(phone)} onPress={call} /> : null}
        {email ? <Way icon="envelope-simple" words={email} onPress={mail} /> : null}
      </View>
    </Venue>
  );
}

const Venue = ({
  venue,
  action,
  children,
}: {
  venue: EventVenue;
  action: ReactNode;
  children: ReactNode;
}) => (
  <VenueCard venue={venue} action={action}>
    <View style={styles.contact}>{children}</View>
    <VenueMap venue={venue} />
  </VenueCard>
);

const Action = (button: { icon: IconName; label: string; onPress: () => void }) => (
  <IconButton {...button} look="round" size={44} filled color={Colors.active} />
);

const Way = ({
  icon,
  words,
  onPress,
}: {
  icon: IconName;
  words: string;
  onPress: (words: string) => void;
}) => (
  <Pressable role="link" onPress={() => onPress(words)} style={styles.way}>
    <IconLine icon={icon}>{words}</IconLine>
  </Pressable>
);

const styles = StyleSheet.create({
  contact: { paddingHorizontal: space.m },
  creator: { paddingBottom: space.m },
  ways: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space.l },
  way: { maxWidth: '100%', minHeight: height.touch, justifyContent: 'center' },
});
