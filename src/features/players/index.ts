export { FoundPlayers } from './FoundPlayers';
export { levelOf, nameOf } from './person';
export { PersonRow } from './PersonRow';
export { PlayerPicker } from './PlayerPicker';
export { Ratings } from './Ratings';
export { usePicks } from './usePicks';
