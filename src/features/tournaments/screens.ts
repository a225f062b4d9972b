export { UpdateSlots } from './fixtures/UpdateSlot';
export { default as TournamentHome } from './home/TournamentHome';
export { default as NotifyUsersTournament } from './players/NotifyUsersTournament';
export { default as RegisteredUsers } from './players/RegisteredUsers';
export { default as SeedingScreen } from './players/SeedingScreen';
export { default as EditPoints } from './standings/editor/EditPoints';
export { default as AddPlayer } from './players/AddPlayer';
