import { Image } from 'expo-image';
import type { StyleProp, ViewStyle } from 'react-native';

export interface PhotoProps {
  source?: string | number; // an address, or a picture that comes with the app
  fit?: 'cover' | 'contain';
  position?: 'left' | 'bottom'; // what stays in sight when it is cut; the middle unless told
  tint?: string; // colours all of it, as an icon
  label?: string; // spoken; without it the photo is decoration
  onShown?: (size: { width: number; height: number }) => void;
  onLost?: () => void;
  style?: StyleProp<ViewStyle>;
}

// A lost photo leaves its place empty.
export const Photo = ({
  source,
  fit = 'cover',
  position,
  tint,
  label,
  onShown,
  onLost,
  style,
}: PhotoProps) => (
  <Image
    source={source}
    recyclingKey={String(source)}
    contentFit={fit}
    contentPosition={position}
    tintColor={tint}
    alt={label}
    accessible={label !== undefined} // or an iPhone doesn't speak it
    aria-hidden={!label}
    onLoad={onShown && (loaded => onShown(loaded.source))}
    onError={onLost}
    style={style as never}
  />
);
