import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { PlanClub } from '../../../services/plans';
import { Avatar } from '../../../ui/Avatar';
import { FadingFoot } from '../../../ui/FadingFoot';
import { Gradient } from '../../../ui/Gradient';
import { Picture } from '../../../ui/Picture';
import { stripStyles } from '../../../ui/Strip';
import { Text } from '../../../ui/Text';
import { Colors, height as heights, radius, space } from '../../../ui/theme';
import { pictureOf } from '../../clubs';

interface Props {
  club?: PlanClub;
  height: number;
  headline: string;
  choice?: ReactNode;
}

const below = 470; // for what the plans give and cost

// The club stands on the lower end of its picture, and has its place before it is known.
export function Cover({ club, headline, choice, ...wanted }: Props) {
  const { width, height: window } = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  const height = Math.min(wanted.height, window - below);
  return (
    <View style={[styles.cover, { minHeight: height, paddingTop: top + heights.header }]}>
      <View style={[StyleSheet.absoluteFill, stripStyles.strip]}>
        <FadingFoot>
          <View>
            <Picture source={club && pictureOf(club)} art="padel-court" width="100%" height={height} />
            <Gradient down colors={[`${Colors.bluebg}40`, `${Colors.bluebg}A0`, Colors.bluebg]} />
          </View>
        </FadingFoot>
      </View>
      {choice && <View style={[styles.choice, { width: width / 2 }]}>{choice}</View>}
      <View style={styles.logo}>
        {club?.logo ? (
          <Picture source={club.logo} width={96} height={64} round={radius.card} />
        ) : (
          club && <Avatar name={club.name} size={64} fill={Colors.card} />
        )}
      </View>
      <Text look="strong" lines={1} style={styles.name}>
        {club?.name}
      </Text>
      <Text look="title" center style={styles.headline}>
        {headline}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  cover: { alignItems: 'center', justifyContent: 'flex-end' },
  choice: { marginBottom: space.m },
  headline: { maxWidth: 300 },
  logo: { height: 64 },
  name: { minHeight: 22, marginTop: space.s },
});
