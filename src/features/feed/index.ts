export { faceOf } from './author';
export { PostGrid, PostGridOutline } from './PostGrid';
export { usePostGrid } from './posts/lists';
export { StoryPlayer } from './stories/StoryPlayer';
export { StoryRing } from './stories/StoryRing';
export { useFollow } from './useFollow';
