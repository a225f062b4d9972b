export { isTestClub, numbersOf, pictureOf, sportsOf } from './club';
export { ClubHeader, slotNotes } from './ClubHeader';
export { clubSize, ClubTile } from './ClubTile';
export { useFavouriteClubs } from './useFavouriteClubs';
export { useOpenClub } from './useOpenClub';
