/*
 * Draws the row of actions under a player's head, one version for the user's own profile and one
 * for another's. Which details are on screen is the caller's state: both versions read it from
 * coach and change it through onSwitch. A message runs through chatWith, which checks who takes
 * part in a conversation before the answer counts as a success.
 */
import { StyleSheet, View } from 'react-native';

import { createChat } from '../../../services/chat';
import type { SocialProfile } from '../../../services/profiles';
import { sendCleverTapEvent } from '../../../shell/analytics';
import { navigateToScreen } from '../../../shell/navigate';
import { errorToast } from '../../../shell/toast';
import { useUser } from '../../../store/store';
import { Button } from '../../../ui/Button';
import { Icon } from '../../../ui/Icon';
import { Menu } from '../../../ui/layers/Menu';
import { Colors, height, radius, space } from '../../../ui/theme';
import { useOpenChat } from '../../chat';
import { FollowButton } from '../frame/FollowButton';

interface Coach {
  /**
   * Whether the account has the role; showsCoach tells which details are on screen now. The switch
   * is wired up only for a coach.
   */
  isCoach: boolean;
  showsCoach: boolean;
  onSwitch: () => void;
}

// It names the details that it leads to.
const switchTitle = ({ showsCoach }: Coach) => (showsCoach ? 'Player' : 'Coach Details');

export function OwnButtons({ coach, onShare }: { coach: Coach; onShare: () => void }) {
  // A coach gets the switch here. For others there are no coach's details to lead to, so the same
  // place offers the application.
  const forCoaches = coach.isCoach
    ? { title: switchTitle(coach), onPress: coach.onSwitch }
    : { title: 'Apply for coach', onPress: apply };
  const choices = [
    { title: 'Share Profile', note: 'Share your profile with others', onPress: onShare },
    { title: 'Apply For Coach', note: 'Become coach', onPress: apply },
  ];
  return (
    <View style={styles.buttons}>
      <View style={styles.short}>
        <Button title="Edit Profile" look="outline" size="tight" onPress={editProfile} />
      </View>
      <View style={styles.long}>
        <Button {...forCoaches} size="tight" />
      </View>
      <Menu label="More" choices={choices} width={220}>
        <View style={styles.more}>
          <Icon name="dots-three-vertical" />
        </View>
      </Menu>
    </View>
  );
}

/**
 * Stands below its use, which works because OwnButtons reads it only when it renders, after the
 * whole module has run.
 */
const apply = () => navigateToScreen('coachform');

function editProfile() {
  navigateToScreen('editProfile');
  sendCleverTapEvent('Edit Profile Clicked');
}

export function OthersButtons({ id, profile, coach }: { id: string; profile: SocialProfile; coach: Coach }) {
  // Without a user the id is an empty string, and chatWith receives it as it is.
  const userId = useUser()?._id ?? '';
  // What is given to message.run reaches chatWith in the same order: the user first, then the
  // player.
  const message = useOpenChat(chatWith, 'here');
  // The third button keeps its place when the player is no coach, and a press then explains this
  // in a toast. The widths are shares: 3 + 3 + 4.2 makes 10.2, so the last button gets about 41
  // percent of what the gaps leave.
  return (
    <View style={styles.buttons}>
      <View style={styles.short}>
        <FollowButton id={id} profile={profile} />
      </View>
      <View style={styles.short}>
        <Button
          title="Message"
          look="outline"
          size="tight"
          busy={message.isRunning}
          onPress={() => message.run(userId, id)}
        />
      </View>
      <View style={styles.long}>
        <Button
          title={switchTitle(coach)}
          look="outline"
          size="tight"
          onPress={coach.isCoach ? coach.onSwitch : () => errorToast('This user does not have coach profile')}
        />
      </View>
    </View>
  );
}

// A conversation without that player is not the one that was asked for.
async function chatWith(userId: string, playerId: string): ReturnType<typeof createChat> {
  const answer = await createChat(userId, playerId);
  // A failure is handed on unchanged. A success must name the player among its users: asked for p,
  // an answer with u and p passes, while one with u and q, or with no users at all, goes on to the
  // line below.
  if (!answer.ok || answer.data.users?.some(({ _id }) => _id === playerId)) return answer;
  // It has the form of a failed service answer, so the caller needs no separate case for it.
  return { ok: false, code: 'OTHER_CONVERSATION', message: 'Something went wrong' };
}

// Each has the room of its longest title: a press moves none of them.
const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  short: { flex: 3 },
  long: { flex: 4.2 },
  more: {
    width: height.touch,
    height: height.touch,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: Colors.opwhite,
  },
});
