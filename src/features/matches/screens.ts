export { default as CreateMatches } from './create/CreateMatches';
export { default as CreateMatchSummary } from './create/CreateMatchSummary';
export { default as MatchDetails } from './details/MatchDetails';
export { default as UserMatchJoinSummary } from './join/UserMatchJoinSummary';
export { default as Matches } from './lists/Matches';
export { default as ViewMyMatches } from './lists/ViewMyMatches';
