export { FoundPlayers } from './FoundPlayers';
export { levelOf, searchPlayers } from './person';
export { OnePlayerPicker, TournamentPlayerSheet, type OnePlayerProps } from './OnePlayerPicker';
export { PersonRow } from './PersonRow';
export { PlayerPicker } from './PlayerPicker';
export { Ratings } from './Ratings';
export { usePicks, type Picks } from './usePicks';
