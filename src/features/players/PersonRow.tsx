import type { ReactNode } from 'react';

import type { Player } from '../../services/players';
import { Avatar } from '../../ui/Avatar';
import { Row } from '../../ui/Row';
import { nameOf } from './person';

interface Props {
  player: Player;
  note?: ReactNode; // under the name: a level, ratings
  right?: ReactNode;
  isPicked?: boolean;
  onPress?: () => void;
}

export const PersonRow = ({ player, ...row }: Props) => (
  <Row
    title={nameOf(player)}
    left={<Avatar size={44} name={player.firstname} picture={player.profile_url} />}
    {...row}
  />
);
