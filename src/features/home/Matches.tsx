import { StyleSheet, View } from 'react-native';

import { getMatchesByLocation } from '../../services/matches';
import { useServiceQuery } from '../../shell/load';
import { opens } from '../../shell/opens';
import { useStore } from '../../store/store';
import { Card } from '../../ui/Card';
import { CardStrip, CardStripOutline } from '../../ui/CardStrip';
import { Icon } from '../../ui/Icon';
import { Picture } from '../../ui/Picture';
import { Text } from '../../ui/Text';
import { Colors, radius, space } from '../../ui/theme';
import { MatchStrip } from '../matches';
import { Block } from './Block';
import { matchesOf } from './narrow';
import { useTellFailure } from './SectionsOrReason';

interface Props {
  sport: string;
}

// One answer fills both sections.
function useMatches(sport: string) {
  const { latitude, longitude } = useStore(state => state.UserInfo.userCurrentLocation);
  const place = { latitude, longitude };
  const loading = useServiceQuery(getMatchesByLocation, [place]);
  const { data, failure } = loading;
  useTellFailure(loading);
  return {
    own: data && matchesOf(data.private_matches, sport),
    open: data && matchesOf(data.public_matches, sport),
    failure,
  };
}

const outline = (
  <Block>
    <CardStripOutline height={238} />
  </Block>
);

export function PrivateMatches({ sport }: Props) {
  const { own, failure } = useMatches(sport);
  if (!own) return failure ? null : outline;
  if (own.length === 0) return null;
  return (
    <Block>
      <MatchStrip title="Private Matches" isNew showButton matches={own} />
    </Block>
  );
}

export function PublicMatches({ sport }: Props) {
  const { own, open, failure } = useMatches(sport);
  if (!own || !open) return failure ? null : outline;
  if (open.length === 0 && own.length > 0) return null;
  return (
    <Block>
      {open.length > 0 ? (
        <MatchStrip title="Public Matches" showButton matches={open} />
      ) : (
        <CreateMatchCard />
      )}
    </Block>
  );
}

// Stands where the matches would be.
const CreateMatchCard = () => (
  <CardStrip
    title="Matches"
    isNew
    onViewAll={opens('Matches', { id: 1 })}
    items={['Create Match']}
    idOf={title => title}
    card={title => (
      <Card flush onPress={opens('CreateMatches', { selectedMatchMode: 'private' })}>
        <Picture art="create-match" height={140} />
        <View style={styles.create}>
          <View style={styles.plus}>
            <Icon name="plus" size={20} />
          </View>
          <Text look="strong">{title}</Text>
        </View>
      </Card>
    )}
  />
);

const styles = StyleSheet.create({
  create: { flexDirection: 'row', alignItems: 'center', gap: space.m, padding: space.m },
  plus: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: Colors.active,
  },
});
