import type { ComponentProps } from 'react';
import { useWindowDimensions, View } from 'react-native';

import { FadingFoot } from '../../ui/FadingFoot';
import { Picture } from '../../ui/Picture';

interface Props extends Pick<ComponentProps<typeof Picture>, 'source' | 'art'> {
  overlap: number; // what follows begins so far above its end
}

// The upper half of the window, fading into the page.
export function Cover({ overlap, ...picture }: Props) {
  const { width, height } = useWindowDimensions();
  return (
    <View style={{ marginHorizontal: -0.05 * width, marginBottom: -overlap }}>
      <FadingFoot share={0.42}>
        <Picture {...picture} width="100%" height={height / 2} />
      </FadingFoot>
    </View>
  );
}
