import { lazy } from 'react';

export { TutorialCard } from './TutorialCard';
export { ofSport, tutorialQueries } from './tutorials';
export const VideoOverlay = lazy(() => import('./VideoOverlay'));
