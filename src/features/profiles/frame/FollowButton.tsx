/*
 * Draws one button whose title and busy state come from useFollow for this account; a press goes
 * straight to that hook's toggle.
 */
import type { SocialProfile } from '../../../services/profiles';
import { Button } from '../../../ui/Button';
import { useFollow } from '../../feed';

interface Props {
  id: string;
  profile: Pick<SocialProfile, 'followedByMe' | 'followersCount'>;
  look?: 'primary' | 'outline'; // until the account is followed
}

/**
 * Once followed, the button is an outline, whatever look was asked for.
 */
export function FollowButton({ id, profile, look = 'primary' }: Props) {
  const { isFollowed, isRunning, toggle } = useFollow(id, profile);
  return (
    <Button
      title={isFollowed ? 'Unfollow' : 'Follow'}
      look={isFollowed ? 'outline' : look}
      size="tight"
      busy={isRunning}
      onPress={toggle}
    />
  );
}
