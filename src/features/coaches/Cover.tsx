import type { ComponentProps } from 'react';
import { useWindowDimensions, View } from 'react-native';

import { FadingFoot } from '../../ui/FadingFoot';
import { Picture } from '../../ui/Picture';

interface Props extends Pick<ComponentProps<typeof Picture>, 'source' | 'art'> {
  overlap: number; // the share of it on which what follows begins
}

const below = 390; // for what follows in a low window

// The upper half of the window, fading into the page.
export function Cover({ overlap, ...picture }: Props) {
  const window = useWindowDimensions();
  const height = Math.min(window.height / 2, window.height - below);
  return (
    <View style={{ marginHorizontal: -0.05 * window.width, marginBottom: -overlap * height }}>
      <FadingFoot share={0.42}>
        <Picture {...picture} width="100%" height={height} />
      </FadingFoot>
    </View>
  );
}
