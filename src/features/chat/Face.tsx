import { defaultAvatar } from '../../services/settings';
import { Avatar } from '../../ui/Avatar';
import { Colors } from '../../ui/theme';

interface Props {
  name?: string;
  picture?: string;
  size?: number;
}

// Of a person or a group. Without a picture it is the first letter, on orange.
export function Face({ name, picture, size = 50 }: Props) {
  const own = picture && picture !== defaultAvatar ? picture : undefined;
  return <Avatar name={name} picture={own} size={size} ring="none" fill={own ? undefined : Colors.active} />;
}
