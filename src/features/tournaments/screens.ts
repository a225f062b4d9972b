export { default as TournamentHome } from './home/TournamentHome';
