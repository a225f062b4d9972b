import { useState } from 'react';
import type { DimensionValue, StyleProp, ViewStyle } from 'react-native';

import { art as pictures } from './art';
import { Photo, type PhotoProps } from './Photo';
import { useNewestPicture } from './replacedPictures';
import { Colors } from './theme';

interface Props extends Pick<PhotoProps, 'fit' | 'position'> {
  source?: string | null; // an address
  art?: keyof typeof pictures; // shown by itself, or while the address is missing or has failed
  width?: DimensionValue;
  height?: number;
  ratio?: number; // width to height, for a picture as wide as its place
  round?: number; // corners
  label?: string; // spoken; without it the picture is decoration
  style?: StyleProp<ViewStyle>;
}

// Keeps its shape whether the picture is there, on its way or lost.
export function Picture({
  source,
  art = 'club',
  width,
  height,
  ratio,
  round,
  fit,
  position,
  label,
  style,
}: Props) {
  const [failed, setFailed] = useState<string>();
  const newest = useNewestPicture(source);
  const address = newest && newest !== failed ? newest : undefined;
  return (
    <Photo
      source={address ?? pictures[art]}
      fit={fit}
      position={position}
      label={label}
      onLost={() => setFailed(address)}
      style={[
        { width, height, aspectRatio: ratio, borderRadius: round },
        address !== undefined && fit !== 'contain' && { backgroundColor: Colors.opwhite },
        style,
      ]}
    />
  );
}
