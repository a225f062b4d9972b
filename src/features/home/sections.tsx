import type { ComponentType, ReactElement } from 'react';

import type { Home } from '../../rules/configuration';
import { getBookings } from '../../services/bookings';
import { getFavFacilityList } from '../../services/clubs';
import { getCoachFilter, getCoachProgramFilter } from '../../services/coaching';
import { getUpcomingEventList } from '../../services/events';
import { getAllBanners, getAllOffers, getAllQuickOptions } from '../../services/homeContent';
import { destinationOf } from '../../shell/destinations';
import type { Load } from '../../shell/keys';
import { useServiceQuery } from '../../shell/load';
import { opener } from '../../shell/opens';
import type { Place } from '../../store/records';
import { useStore, useUser } from '../../store/store';
import { CardStrip, CardStripOutline } from '../../ui/CardStrip';
import { Guard } from '../../ui/Guard';
import { Outline } from '../../ui/Outline';
import { MyMatches } from '../bookings';
import { clubSize, ClubTile, isTestClub } from '../clubs';
import { Coaches, CoachingPrograms } from '../coaches';
import { EventCard, eventsOf } from '../events';
import { OfferCard } from '../offers';
import { ofSport, TutorialCard, tutorialSources } from '../tutorials';
import { BannerCarousel, BannerOutline } from './BannerCarousel';
import { Block } from './Block';
import { Highlights } from './Highlights';
import { PrivateMatches, PublicMatches } from './Matches';
import { clubsOf, coachesOf } from './narrow';
import { QuickOptions, tileSize, tilesToShow } from './QuickOptions';
import { useTellFailure } from './SectionsOrReason';

interface Here {
  userId: string;
  place: Place;
  sport: string; // empty for all
}

interface Row<Args extends unknown[], Item> {
  load: Load<Args, Item[]>;
  args?: (here: Here) => [...NoInfer<Args>]; // none unless told
  narrow?: (items: Item[], sport: string) => Item[];
  untitled?: true;
  staysEmpty?: true; // its title and what leads on show also without anything under them
  outline: ReactElement; // as high as what will come, so that nothing jumps
  draw: (items: Item[]) => ReactElement;
}

// A section loads by itself. Without anything to show it is not there unless told; what it had stays when a refresh fails.
const section = <Args extends unknown[], Item>({
  load,
  args,
  narrow,
  untitled,
  staysEmpty,
  outline,
  draw,
}: Row<Args, Item>) => {
  function Drawn({ data, sport }: { data: Item[]; sport: string }) {
    const items = narrow ? narrow(data, sport) : data;
    return (staysEmpty || items.length > 0) && <Block untitled={untitled}>{draw(items)}</Block>;
  }

  return function HomeSection({ sport }: { sport: string }) {
    const userId = useUser()?._id ?? '';
    const place = useStore(state => state.UserInfo.userCurrentLocation);
    const here = { userId, place, sport };
    const loading = useServiceQuery(load, (args?.(here) ?? []) as Args);
    useTellFailure(loading);
    if (!loading.data) return loading.isLoading && <Block untitled={untitled}>{outline}</Block>;
    return (
      <Guard of={loading.data}>
        <Drawn data={loading.data} sport={sport} />
      </Guard>
    );
  };
};

interface StripRow<Args extends unknown[], Item> extends Omit<Row<Args, Item>, 'outline' | 'draw'> {
  title: string;
  target?: string; // the screen that shows all
  card: (item: Item) => ReactElement;
  height: number; // of a card
  width?: number;
}

const strip = <Args extends unknown[], Item extends { _id: string }>({
  title,
  target,
  card,
  height,
  width,
  ...row
}: StripRow<Args, Item>) =>
  section({
    ...row,
    outline: <CardStripOutline height={height} width={width} />,
    draw: items => (
      <CardStrip
        title={title}
        onViewAll={target ? opener(destinationOf({ name: target })) : undefined}
        items={items}
        idOf={({ _id }) => _id}
        card={card}
        width={width}
        instead={row.staysEmpty && <></>}
      />
    ),
  });

// By the names that the operator's configuration gives them.
const sections: Record<string, ComponentType<{ sport: string }>> = {
  Banners: section({
    load: getAllBanners,
    untitled: true,
    outline: <BannerOutline />,
    draw: banners => <BannerCarousel banners={banners} />,
  }),
  QuickOptions: section({
    load: getAllQuickOptions,
    narrow: tilesToShow,
    untitled: true,
    outline: <Outline height={tileSize.height} round={12} />,
    draw: tiles => <QuickOptions tiles={tiles} />,
  }),
  Highlights: () => (
    <Block untitled>
      <Highlights />
    </Block>
  ),
  PrivateMatches,
  PublicMatches,
  Events: strip({
    title: 'Events',
    target: 'AllEvent',
    load: getUpcomingEventList,
    narrow: eventsOf,
    card: event => <EventCard event={event} />,
    height: 276,
  }),
  FavouriteClubs: strip({
    title: 'Top Clubs',
    target: 'Play',
    load: getFavFacilityList,
    args: ({ userId, place }) => [{ userId, city: place.name, place }],
    narrow: (clubs, sport) => clubsOf(clubs, sport).filter(club => !isTestClub(club)),
    card: club => <ClubTile club={club} />,
    ...clubSize,
  }),
  Coaches: section({
    load: getCoachFilter,
    args: ({ sport }) => [{ sport }],
    narrow: coachesOf,
    outline: <CardStripOutline height={200} width={160} />,
    draw: coaches => <Coaches coaches={coaches} />,
  }),
  CoachingPrograms: section({
    load: getCoachProgramFilter,
    args: ({ sport }) => [{ sport }],
    outline: <CardStripOutline height={250} />,
    draw: programs => <CoachingPrograms programs={programs} />,
  }),
  Offers: strip({
    title: 'Promotions',
    load: getAllOffers,
    card: offer => <OfferCard offer={offer} />,
    height: 130,
  }),
  Howto: strip({
    title: 'How To?',
    target: 'HowToTutorials',
    load: tutorialSources.howTo,
    narrow: ofSport,
    staysEmpty: true,
    card: tutorial => <TutorialCard tutorial={tutorial} />,
    height: 96,
  }),
  Tutorials: strip({
    title: 'Training',
    target: 'TrainingTutorials',
    load: tutorialSources.training,
    narrow: ofSport,
    staysEmpty: true,
    card: tutorial => <TutorialCard tutorial={tutorial} />,
    height: 96,
  }),
};

// Only the home of the other tabs shows the coming bookings.
const olderSections: typeof sections = {
  ...sections,
  MyMatches: section({
    load: getBookings,
    narrow: bookings => bookings.filter(({ status }) => status === 'Confirmed' || status === 'Paid'),
    outline: <CardStripOutline height={94} />,
    draw: bookings => <MyMatches upcomingBookings={bookings} />,
  }),
};

export const sectionsOf: Record<Home, typeof sections> = { tab: sections, older: olderSections };
