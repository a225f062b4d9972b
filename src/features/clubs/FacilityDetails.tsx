import { useDeferredValue, useEffect } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { clubTime, formatWeekdays } from '../../rules/clubTime';
import { positionOf } from '../../rules/position';
import { getFacilityById, type Facility } from '../../services/clubs';
import { useOpenedClub } from '../../shell/bookingContext';
import { useServiceQuery } from '../../shell/load';
import { goBack, navigateToScreen } from '../../shell/navigate';
import { Button } from '../../ui/Button';
import { Buttons } from '../../ui/Buttons';
import { FailedCard } from '../../ui/FailedCard';
import { IconButton } from '../../ui/IconButton';
import { IconLine } from '../../ui/IconLine';
import { Outlines } from '../../ui/Outlines';
import { PageTitle } from '../../ui/PageTitle';
import { Screen } from '../../ui/Screen';
import { Section } from '../../ui/Section';
import { Colors, space } from '../../ui/theme';
import { About } from './About';
import { AmenitiesAndContact } from './AmenitiesAndContact';
import { ClubChat } from './ClubChat';
import { clubEvent } from './clubEvent';
import { ClubLife } from './ClubLife';
import { ClubPictures } from './ClubPictures';
import { openDirections } from './ContactCard';
import { FavouriteHeart } from './FavouriteHeart';
import { useFavouriteClubs } from './useFavouriteClubs';
import { useOpenClub } from './useOpenClub';

interface Props {
  id?: string;
  facility?: Facility; // what the opener knows of the club: it shows at once
}

export default function FacilityDetails({ id, facility }: Props) {
  const known = useOpenedClub(id, facility);
  const clubId = id ?? known?._id ?? '';
  return <ClubPage key={clubId} clubId={clubId} known={known} />;
}

function ClubPage({ clubId, known }: { clubId: string; known?: Facility }) {
  const { data, failure, refresh } = useServiceQuery(getFacilityById, [clubId]);
  const club = data ?? known;
  useFavouriteClubs(); // for the heart
  const isWhole = useDeferredValue(true, false); // what lies below the window's end comes a moment later

  useEffect(() => {
    if (known) clubEvent('Court Details Screen', known);
  }, [known]);

  const failed = failure && !data && (
    <FailedCard title="The club did not load" reason={failure.message} onRetry={refresh} />
  );
  if (!club)
    return (
      <Screen name="Club" onBack={goBack}>
        {failed ?? <Outlines />}
      </Screen>
    );
  return (
    <Screen
      overPicture
      onBack={goBack}
      actions={
        <>
          <FavouriteHeart club={club} />
          <ClubChat club={club} />
        </>
      }
      foot={<Actions club={club} />}
    >
      <Pictures club={club} />
      {failed}
      <Place club={club} />
      <Section title="Timings">
        <View style={styles.facts}>
          <IconLine icon="calendar-blank">{formatWeekdays(club.days ?? [])}</IconLine>
          <IconLine icon="clock">
            {[club.start, club.end]
              .map(time => clubTime(time, 'hh:mma'))
              .filter(Boolean)
              .join(' to ')}
          </IconLine>
        </View>
      </Section>
      <About description={club.description} />
      {isWhole && <Further club={club} />}
    </Screen>
  );
}

const Further = ({ club }: { club: Facility }) => (
  <ClubLife clubId={club._id}>
    <AmenitiesAndContact club={club} />
  </ClubLife>
);

function Actions({ club }: { club: Facility }) {
  const openCourts = useOpenClub('CourtSlotBooking');
  const book = () => {
    openCourts(club);
    clubEvent('Court Details Book Now Button', club);
  };
  return (
    <Buttons>
      <Button title="Book Court" look="outline" onPress={book} />
      <Button
        title="Create Match"
        onPress={() => {
          navigateToScreen('CreateMatches', { selectedMatchMode: 'private', facilityId: club._id });
          clubEvent('Create Match Button', club);
        }}
      />
    </Buttons>
  );
}

// From edge to edge, behind the header.
function Pictures({ club }: { club: Facility }) {
  const { width, height } = useWindowDimensions();
  const hasGallery = Boolean(club.facility_images?.length);
  return (
    <View style={{ marginHorizontal: -0.05 * width }}>
      <ClubPictures
        club={club}
        width={width}
        height={hasGallery ? height / 2.8 : 300}
        pace={3000}
        dotsUnder
      />
    </View>
  );
}

const Place = ({ club }: { club: Facility }) => (
  <View style={styles.place}>
    <View style={styles.title}>
      <PageTitle lines={4} style={styles.name}>
        {club.name}
      </PageTitle>
      {positionOf(club) && (
        <IconButton
          icon="navigation-arrow"
          filled
          label="Directions"
          look="round"
          size={44}
          color={Colors.active}
          onPress={() => openDirections(club)}
        />
      )}
    </View>
    <IconLine icon="map-pin">{club.address}</IconLine>
  </View>
);

const styles = StyleSheet.create({
  place: { gap: space.xs },
  title: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  name: { flex: 1 },
  facts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space.xl, rowGap: space.s },
  fact: { flexDirection: 'row', alignItems: 'center', gap: space.s },
});
