import { StyleSheet, View, type ViewProps } from 'react-native';

import { edge, space } from '../../ui/theme';

// What stands under the tabs of a tournament, with the page's distances.
export const TabPage = ({ style, ...others }: ViewProps) => (
  <View style={[styles.content, style]} {...others} />
);

const styles = StyleSheet.create({
  content: {
    flexGrow: 1,
    gap: space.m,
    paddingTop: space.m,
    paddingBottom: space.xl,
    paddingHorizontal: edge,
  },
});
