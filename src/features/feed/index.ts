export { AccountRow } from './AccountRow';
export { PostGrid, PostGridOutline } from './PostGrid';
export { usePostGrid } from './posts/lists';
export { sendPost } from './posts/sendPost';
export { sendStory } from './stories/sendStory';
export { StoryPlayer } from './stories/StoryPlayer';
export { StoryRing } from './stories/StoryRing';
export { useFollow } from './useFollow';
