export { AmenitiesAndContact } from './AmenitiesAndContact';
export { isBookable, isTestClub, pictureOf, sportsOf } from './club';
export { clubEvent } from './clubEvent';
export { ClubHeader, slotNotes } from './ClubHeader';
export { clubSize, ClubTile } from './ClubTile';
export { ContactCard } from './ContactCard';
export { ComingClub } from './notOpen';
export { useFavouriteClubs } from './useFavouriteClubs';
export { useOpenClub } from './useOpenClub';
