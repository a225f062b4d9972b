import { StyleSheet, View } from 'react-native';

import { NewBadge } from '../../ui/NewBadge';
import { PageTitle } from '../../ui/PageTitle';
import { space } from '../../ui/theme';

// Beside the badge, a narrow phone has room for 18 letters at full size.
export const NewTitle = ({ words }: { words: string }) => (
  <View style={styles.title}>
    <PageTitle look={words.length > 18 ? 'heading' : 'title'}>{words}</PageTitle>
    <NewBadge />
  </View>
);

const styles = StyleSheet.create({ title: { flexDirection: 'row', alignItems: 'center', gap: space.s } });
