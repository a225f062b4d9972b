import { useState } from 'react';

import { getUserBookings } from '../../services/bookings';
import { getMyMatches } from '../../services/matches';
import { usePagedQuery, useServiceQuery } from '../../shell/load';
import { Loaded } from '../../shell/Loaded';
import { goBack } from '../../shell/navigate';
import { useStore, useUser } from '../../store/store';
import { EmptyList } from '../../ui/EmptyList';
import { List } from '../../ui/List';
import { NoMatches } from '../../ui/NoMatches';
import { Outlines } from '../../ui/Outlines';
import { Screen } from '../../ui/Screen';
import { Spinner } from '../../ui/Spinner';
import { Tabs } from '../../ui/Tabs';
import { MatchCard } from '../matches';
import { BookingCard } from './BookingCard';

const tabs = ['My Bookings', 'My Matches'] as const;

export default function MyBookings() {
  const [tab, setTab] = useState<(typeof tabs)[number]>('My Bookings');
  const userId = useUser()?._id ?? '';
  return (
    <Screen
      title="Bookings & Matches"
      onBack={goBack}
      scroll={false}
      top={<Tabs titles={tabs} chosen={tab} onChoose={setTab} />}
    >
      {tab === 'My Bookings' ? <Bookings userId={userId} /> : <Matches userId={userId} />}
    </Screen>
  );
}

function Bookings({ userId }: { userId: string }) {
  const bookings = usePagedQuery(['bookings', userId], {
    load: page => getUserBookings(userId, page, ''),
    size: 10,
    idOf: ({ _id }) => _id,
  });
  return (
    <Loaded
      of={bookings}
      name="Your bookings"
      outline={<Outlines />}
      empty={<EmptyList message="No Bookings Found" />}
    >
      {rows => (
        <List
          rows={rows}
          idOf={({ _id }) => _id}
          draw={booking => <BookingCard booking={booking} />}
          onRefresh={bookings.refresh}
          onEndReached={bookings.more}
          onEndReachedThreshold={0.5}
          ListFooterComponent={bookings.isLoadingMore ? <Spinner size={36} /> : null}
        />
      )}
    </Loaded>
  );
}

function Matches({ userId }: { userId: string }) {
  const place = useStore(state => state.UserInfo.userCurrentLocation);
  const matches = useServiceQuery(['my matches', userId], () =>
    getMyMatches(userId, 1, 10, { latitude: place.latitude, longitude: place.longitude }),
  );
  return (
    <Loaded of={matches} name="Your matches" outline={<Outlines />} empty={<NoMatches />}>
      {rows => (
        <List
          rows={rows}
          idOf={({ _id }) => _id}
          draw={match => <MatchCard payStatus match={match} />}
          onRefresh={matches.refresh}
        />
      )}
    </Loaded>
  );
}
