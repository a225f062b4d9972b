export { QuilloCoins } from './QuilloCoins';
export { Referral } from './Referral';
