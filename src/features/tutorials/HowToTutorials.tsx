/*
 * Draws the shared tutorial list with the how-to tutorials.
 */
import { TutorialList } from './TutorialList';

export default function HowToTutorials() {
  return <TutorialList kind="howTo" />;
}
