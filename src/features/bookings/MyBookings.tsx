import { useState } from 'react';

import { getUserBookings } from '../../services/bookings';
import { getMyMatches } from '../../services/matches';
import { useServiceQuery } from '../../shell/load';
import { LoadedList } from '../../shell/LoadedList';
import { goBack } from '../../shell/navigate';
import { usePagedQuery } from '../../shell/pages';
import { useStore, useUser } from '../../store/store';
import { EmptyList } from '../../ui/EmptyList';
import { NoMatches } from '../../ui/NoMatches';
import { Outlines } from '../../ui/Outlines';
import { Screen } from '../../ui/Screen';
import { Tabs } from '../../ui/Tabs';
import { MatchCard } from '../matches';
import { BookingCard, BookingOutline } from './BookingCard';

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
  const bookings = usePagedQuery(getUserBookings, page => [userId, page, ''], { idOf: ({ _id }) => _id });
  return (
    <LoadedList
      of={bookings}
      name="Your bookings"
      idOf={({ _id }) => _id}
      draw={booking => <BookingCard booking={booking} />}
      outline={
        <Outlines>
          <BookingOutline />
        </Outlines>
      }
      empty={<EmptyList message="No Bookings Found" />}
    />
  );
}

function Matches({ userId }: { userId: string }) {
  const place = useStore(state => state.UserInfo.userCurrentLocation);
  const matches = useServiceQuery(getMyMatches, [
    userId,
    1,
    10,
    { latitude: place.latitude, longitude: place.longitude },
  ]);
  return (
    <LoadedList
      of={matches}
      name="Your matches"
      idOf={({ _id }) => _id}
      draw={match => <MatchCard payStatus match={match} />}
      empty={<NoMatches />}
    />
  );
}
