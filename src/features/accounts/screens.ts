export { default as AccountPanel } from './profile/AccountPanel';
export { default as EditProfile } from './profile/EditProfile';
export { default as Invites } from './profile/Invites';
export { default as GSTDetails } from './tax/GSTDetails';
