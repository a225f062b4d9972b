export { default as Accounts } from './Accounts';
export { default as FacilityProfile, OwnClub } from './club/FacilityProfile';
export { default as Followers } from './Followers';
export { default as Profile } from './player/Profile';
