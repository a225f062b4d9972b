/*
 * Groups a part of a form under an optional heading, with an error below its children. It checks
 * nothing itself: the star and the error are just shown as the props tell.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from './Text';
import { Colors, space } from './theme';

interface Props {
  title?: string;
  /**
   * Has no effect without a title, since the star stands inside the heading, where it isn't
   * spoken.
   */
  isRequired?: boolean;
  error?: string;
  children?: ReactNode;
}

// A step of a long form: its heading, its choices, and what is wrong with them.
export const FormSection = ({ title, isRequired, error, children }: Props) => (
  <View style={[styles.section, title !== undefined && styles.titled]}>
    {title !== undefined && (
      <Text role="heading" look="strong">
        {title}
        {isRequired && (
          <Text aria-hidden look="strong" tone={Colors.deactivate}>
            {' *'}
          </Text>
        )}
      </Text>
    )}
    {children}
    {error !== undefined && (
      <Text role="alert" look="note" tone={Colors.toastError}>
        {error}
      </Text>
    )}
  </View>
);

const styles = StyleSheet.create({ section: { gap: 10 }, titled: { marginTop: space.s } });
