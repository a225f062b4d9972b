import { StyleSheet, View } from 'react-native';

import planCard from '../../../assets/art/plan-card.svg';
import { opens } from '../../shell/opens';
import { Avatar } from '../../ui/Avatar';
import { Card } from '../../ui/Card';
import { Photo } from '../../ui/Photo';
import { StatusLabel } from '../../ui/StatusLabel';
import { Text } from '../../ui/Text';
import { Colors, Fonts, radius, space } from '../../ui/theme';
import { useNow } from '../../ui/useNow';
import type { PlanKind } from './planKinds';
import { boughtView, type BoughtPlan } from './planPeriod';

const pages = { pass: 'myPackages', membership: 'MyMembership', individual: undefined } as const;

export function BoughtCard({ kind, plan }: { kind: PlanKind; plan: BoughtPlan }) {
  const { name, picture, status, lines, used } = boughtView(kind, plan, new Date(useNow()));
  const club = plan.facility_id?.name;
  const page = pages[kind];
  return (
    <Card flush onPress={page && opens(page, { id: plan._id })}>
      {kind !== 'pass' && (
        <>
          <Photo source={planCard} style={StyleSheet.absoluteFill} />
          <View style={styles.veil} />
        </>
      )}
      <View style={styles.inside}>
        <View style={styles.head}>
          <Avatar name={club} picture={picture === 'undefined' ? undefined : picture} size={55} />
          <View style={styles.names}>
            <Text look="strong" lines={1}>
              {club}
            </Text>
            <View style={styles.plan}>
              <Text tone="second" lines={1} style={styles.name}>
                {name}
              </Text>
              <StatusLabel status={status} />
            </View>
          </View>
        </View>
        <View>
          {lines.map((line, at) => (
            <Text key={at} tone={at ? 'second' : 'first'} style={at === 0 && styles.first}>
              {line}
            </Text>
          ))}
        </View>
        {used !== undefined && (
          <View style={styles.bar}>
            <View style={[styles.used, { width: `${used * 100}%` }]} />
          </View>
        )}
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  veil: { ...StyleSheet.absoluteFill, backgroundColor: `${Colors.bluebg}D0` },
  inside: { gap: space.m, padding: space.m },
  head: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  names: { flex: 1, gap: space.xs },
  plan: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  name: { flex: 1, textTransform: 'capitalize' },
  first: { minHeight: 20, fontFamily: Fonts.medium },
  bar: { height: 6, overflow: 'hidden', borderRadius: radius.round, backgroundColor: Colors.opwhite1 },
  used: { height: 6, backgroundColor: Colors.active },
});
