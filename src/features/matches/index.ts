export { MatchCard } from './MatchCard';
export { MatchStrip } from './MatchStrip';
