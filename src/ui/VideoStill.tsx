import { Video, type VideoProps } from './Video';

export type VideoStillProps = Pick<VideoProps, 'address' | 'fit'>;

// An uploaded video that doesn't play: its first picture. It fills the place that it lies in.
export const VideoStill = (still: VideoStillProps) => <Video {...still} />;
