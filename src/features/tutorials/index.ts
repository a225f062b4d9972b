/*
 * The overlay's code comes by a dynamic import, apart from the rest.
 */
import { onceFetched } from '../../ui/onceFetched';

export { TutorialCard } from './TutorialCard';
export { ofSport, tutorialSources } from './tutorials';
export const VideoOverlay = onceFetched(
  () => import('./VideoOverlay'),
  () => null,
);
