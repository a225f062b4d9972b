/*
 * Draws a small flag from SVG markup, which it turns into a base64 data address for `Photo`.
 */
import { StyleSheet } from 'react-native';

import { Photo } from '../../../ui/Photo';
import { Colors } from '../../../ui/theme';

/**
 * `btoa` throws on characters above U+00FF, so the markup has to do without them. Missing or empty
 * markup is passed on without being encoded.
 */
export const Flag = ({ svg }: { svg?: string }) => (
  <Photo source={svg && `data:image/svg+xml;base64,${btoa(svg)}`} style={styles.flag} />
);

const styles = StyleSheet.create({
  flag: { width: 24, height: 16, borderRadius: 2, backgroundColor: Colors.opwhite },
});
