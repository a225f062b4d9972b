export { locateUser } from './locateUser';
