import { Image, type ImageContentFit } from 'expo-image';
import { useState } from 'react';
import type { DimensionValue, ImageStyle, StyleProp } from 'react-native';

import { art as pictures } from './art';
import { Colors } from './theme';

interface Props {
  source?: string | null; // an address
  art?: keyof typeof pictures; // shown by itself, or while the address is missing or has failed
  width?: DimensionValue;
  height?: number;
  ratio?: number; // width to height, for a picture as wide as its place
  round?: number; // corners
  fit?: ImageContentFit;
  label?: string; // spoken; without it the picture is decoration
  style?: StyleProp<ImageStyle>;
}

// Keeps its shape whether the picture is there, on its way or lost.
export function Picture({
  source,
  art = 'club',
  width,
  height,
  ratio,
  round,
  fit = 'cover',
  label,
  style,
}: Props) {
  const [failed, setFailed] = useState<string>();
  const address = source && source !== failed ? source : undefined;
  return (
    <Image
      source={address ?? pictures[art]}
      contentFit={fit}
      onError={() => setFailed(address)}
      recyclingKey={address}
      alt={label}
      aria-hidden={!label}
      style={[
        { width, height, aspectRatio: ratio, borderRadius: round },
        address !== undefined && { backgroundColor: Colors.opwhite },
        style,
      ]}
    />
  );
}
