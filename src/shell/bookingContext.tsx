import { createContext, use, useState, type ReactNode } from 'react';

import type { Facility } from '../services/clubs';
import { useUser } from '../store/store';

// The club that was looked at last: the club pages write it. Times and a court go to a checkout as a `Selection`.
export const BookingContext = createContext<{
  selectedFacility?: Facility;
  selectFacility: (club: Facility) => void;
}>({ selectFacility: () => {} });

// It is personal: it ends with the session.
export function BookingContextProvider({ children }: { children: ReactNode }) {
  const userId = useUser()?._id;
  const [owner, setOwner] = useState(userId);
  const [selectedFacility, selectFacility] = useState<Facility>();
  if (owner !== userId) {
    setOwner(userId);
    selectFacility(undefined);
  }
  return <BookingContext value={{ selectedFacility, selectFacility }}>{children}</BookingContext>;
}

// What a screen knows of the club that it was opened for. Opened for none, it keeps to the one that was selected then.
export function useOpenedClub(id: string | undefined, given: Facility | undefined) {
  const [selected] = useState(use(BookingContext).selectedFacility);
  return given ?? (!id || id === selected?._id ? selected : undefined);
}
