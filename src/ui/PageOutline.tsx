import { useWindowDimensions, View } from 'react-native';

import { Outline } from './Outline';
import { Outlines } from './Outlines';

// A page that begins with a picture, before its record has come.
export function PageOutline({ height }: { height: number }) {
  const { width } = useWindowDimensions();
  return (
    <>
      <View style={{ marginHorizontal: -0.05 * width }}>
        <Outline height={height} round={0} />
      </View>
      <Outline width="60%" height={24} round={6} />
      <Outlines count={6}>
        <Outline width="45%" height={16} />
      </Outlines>
    </>
  );
}
