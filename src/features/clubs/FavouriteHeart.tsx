import type { Facility } from '../../services/clubs';
import { IconButton } from '../../ui/IconButton';
import { Colors } from '../../ui/theme';
import { useFavouriteClubs } from './useFavouriteClubs';

interface Props {
  club: Facility;
  onPress?: () => void; // besides what the heart does by itself
}

export function FavouriteHeart({ club, onPress }: Props) {
  const { isFavourite, toggle } = useFavouriteClubs({ byMany: true });
  const { name = 'this club' } = club;
  const isOn = isFavourite(club);
  return (
    <IconButton
      icon="heart"
      label={isOn ? `Remove ${name} from favourites` : `Add ${name} to favourites`}
      look="overPicture"
      filled={isOn}
      color={isOn ? Colors.liked : Colors.white}
      onPress={() => {
        onPress?.();
        toggle(club);
      }}
    />
  );
}
