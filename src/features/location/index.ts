export { locateUser } from './locateUser';
export { placeHere } from './placeHere';
