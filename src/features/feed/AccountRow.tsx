import type { SocialUser } from '../../services/feed';
import { opensProfile } from '../../shell/opens';
import { Avatar } from '../../ui/Avatar';
import { Row } from '../../ui/Row';
import { faceOf } from './author';

// Someone in a list of likers, followers or found players. It opens their profile.
export function AccountRow({ id, metadata, onPress }: SocialUser & { onPress?: () => void }) {
  const face = faceOf(metadata);
  return (
    <Row
      title={face.name.replace(/(^|\s)\S/g, start => start.toUpperCase())}
      left={<Avatar {...face} size={44} />}
      onPress={onPress ?? opensProfile(id)}
    />
  );
}
