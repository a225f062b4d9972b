export { Feed } from './Feed';
export { PostDetail } from './PostDetail';
