import { onceFetched } from '../../ui/onceFetched';

export { TutorialCard } from './TutorialCard';
export { ofSport, tutorialQueries } from './tutorials';
export const VideoOverlay = onceFetched(
  () => import('./VideoOverlay'),
  () => null,
);
