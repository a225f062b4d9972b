import { useState } from 'react';

import { LoadedList } from '../../shell/LoadedList';
import { goBack } from '../../shell/navigate';
import { Screen } from '../../ui/Screen';
import { Tabs } from '../../ui/Tabs';
import { useMatchRows } from '../matches';
import { useBookingRows } from './useBookingRows';

const tabs = ['My Bookings', 'My Matches'] as const;

export default function MyBookings() {
  const [tab, setTab] = useState<(typeof tabs)[number]>('My Bookings');
  return (
    <Screen
      title="Bookings & Matches"
      onBack={goBack}
      scroll={false}
      top={<Tabs titles={tabs} chosen={tab} onChoose={setTab} />}
    >
      {tab === 'My Bookings' ? <Bookings /> : <Matches />}
    </Screen>
  );
}

const Bookings = () => <LoadedList {...useBookingRows('')} />;

const Matches = () => <LoadedList {...useMatchRows('', 10)} />;
