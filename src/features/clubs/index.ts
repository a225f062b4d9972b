export { isTestClub, numbersOf, pictureOf, sportsOf } from './club';
export { ClubHeader, slotNotes } from './ClubHeader';
export { FavouriteHeart } from './FavouriteHeart';
export { useOpenClub } from './useOpenClub';
