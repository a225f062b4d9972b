import { StyleSheet, View } from 'react-native';

import { ageOf } from '../../../rules/age';
import type { User } from '../../../services/accounts';
import { Card } from '../../../ui/Card';
import { Text } from '../../../ui/Text';
import { space } from '../../../ui/theme';

export const PersonalData = ({ user }: { user: User }) => (
  <Card style={styles.card}>
    {rowsOf(user).map(([label, value]) => (
      <View key={label}>
        <Text look="note" tone="third">
          {label}
        </Text>
        <Text look="strong">{value || 'N/A'}</Text>
      </View>
    ))}
  </Card>
);

function rowsOf({ email, country_code, mobileno, cname, gst_no, gender, age_group, pincode, bio }: User) {
  const age = ageOf(age_group);
  const rows: [label: string, value?: string | number | null, isOnlyWhenSet?: true][] = [
    ['Email', email],
    ['Phone', `${country_code ?? ''} ${mobileno}`],
    ['Company Name', cname, true],
    ['GSTIN', gst_no, true],
    ['Gender', gender],
    ['Age', age && `${age} years`],
    ['Pincode', pincode],
    ['Bio', bio],
  ];
  return rows.filter(([, value, isOnlyWhenSet]) => value || !isOnlyWhenSet);
}

const styles = StyleSheet.create({ card: { gap: space.m } });
