import { Image } from 'expo-image';
import { use } from 'react';
import { Image as PlainImage, Platform, type StyleProp, type ViewStyle } from 'react-native';

import { Captured } from './captured';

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
export function Photo({ source, fit = 'cover', position, tint, label, onShown, onLost, style }: PhotoProps) {
  const spoken = { alt: label, accessible: label !== undefined, 'aria-hidden': !label }; // an iPhone asks for `accessible`
  // Android takes the picture of a card without the graphics chip, where Expo keeps its images.
  if (use(Captured) && Platform.OS === 'android') {
    const face = typeof source === 'string' ? { uri: source } : source;
    return (
      <PlainImage source={face} resizeMode={fit} resizeMethod="resize" {...spoken} style={style as never} />
    );
  }
  return (
    <Image
      source={source}
      recyclingKey={String(source)}
      contentFit={fit}
      contentPosition={position}
      tintColor={tint}
      {...spoken}
      onLoad={onShown && (loaded => onShown(loaded.source))}
      onError={onLost}
      style={style as never}
    />
  );
}
