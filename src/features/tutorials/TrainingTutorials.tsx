/*
 * Draws the shared tutorial list with the training tutorials.
 */
import { TutorialList } from './TutorialList';

export default function TrainingTutorials() {
  return <TutorialList kind="training" />;
}
