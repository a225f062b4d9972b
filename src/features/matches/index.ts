export { matchPurchase } from './create/matchRequest';
export { joinRequest, sharePurchase } from './join/joinRequest';
export { MatchCard } from './MatchCard';
export { MatchStrip, openNewMatch } from './MatchStrip';
export { OpenMatches } from './OpenMatches';
export { answerInvitation } from './seats/invitation';
