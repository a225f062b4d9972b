/*
 * Draws the arrow button spoken as "Back", in another look when it lies over a picture.
 */
import { IconButton } from './IconButton';

interface Props {
  onPress: () => void;
  overPicture?: boolean;
}

export const BackButton = ({ onPress, overPicture }: Props) => (
  <IconButton icon="arrow-left" label="Back" look={overPicture ? 'overPicture' : 'round'} onPress={onPress} />
);
