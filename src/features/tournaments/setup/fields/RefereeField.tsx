import { nameOf } from '../../../../rules/nameOf';
import { Avatar } from '../../../../ui/Avatar';
import { Icon } from '../../../../ui/Icon';
import { useLayer } from '../../../../ui/layers/useLayer';
import { Text } from '../../../../ui/Text';
import { Colors } from '../../../../ui/theme';
import { TournamentPlayerSheet } from '../../../players';
import type { Setup } from '../useSetup';
import { Tile } from './Tile';

export function RefereeField({ form: { values, change } }: { form: Setup }) {
  const { refree } = values;
  const picker = useLayer();
  return (
    <>
      <Tile
        title={refree?.fullName ?? '+ Add Referee'}
        left={
          refree ? (
            <Avatar name={refree.fullName} picture={refree.profile_url} size={32} />
          ) : (
            <Icon name="user-check" size={24} color={Colors.blueGrey} />
          )
        }
        right={refree && <Text tone="third">Referee</Text>}
        onPress={picker.open}
      />
      <TournamentPlayerSheet
        title="Add Referee"
        isOpen={picker.isOpen}
        onClose={picker.close}
        onPick={player => {
          picker.close();
          change({ refree: { _id: player._id, fullName: nameOf(player), profile_url: player.profile_url } });
        }}
      />
    </>
  );
}
