export { UpdateSlots } from './fixtures/UpdateSlot';
export { default as TournamentHome } from './home/TournamentHome';
