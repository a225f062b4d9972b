import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

interface Props {
  of: { render: () => ReactNode };
  isFocused: boolean;
  isCovered: boolean; // neither seen nor reached by keys
}

export const Page = ({ of, isFocused, isCovered }: Props) => (
  <View aria-hidden={!isFocused} style={[StyleSheet.absoluteFill, isCovered && styles.covered]}>
    {of.render()}
  </View>
);

// With its layout kept, a page is back at once.
const keepsLayout = CSS.supports('content-visibility', 'hidden');

const styles = StyleSheet.create({
  covered: (keepsLayout ? { contentVisibility: 'hidden', zIndex: -1 } : { display: 'none' }) as ViewStyle,
});
