export { isBookable, isTestClub, numbersOf, pictureOf, sportsOf } from './club';
export { clubEvent } from './clubEvent';
export { ClubHeader, slotNotes } from './ClubHeader';
export { ContactCard } from './ContactCard';
export { FavouriteHeart } from './FavouriteHeart';
export { ComingClub } from './notOpen';
export { useOpenClub } from './useOpenClub';
