import { useState } from 'react';

import { generateDateArray } from '../../rules/clubTime';
import { goBack } from '../../shell/navigate';
import { DateStrip } from '../../ui/DateStrip';
import { Screen } from '../../ui/Screen';
import { ClubHeader } from './ClubHeader';

// Four weeks of days without a club: nothing leads here yet.
export default function SelectSlots() {
  const [days] = useState(() => generateDateArray(28));
  return (
    <Screen title="Select Slots" onBack={goBack}>
      <ClubHeader hasLogo notes={['Minimum of 1 hour bookings']} />
      <DateStrip dateList={days} selectedIndex={0} />
    </Screen>
  );
}
