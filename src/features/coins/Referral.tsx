/*
 * Shows the user's referral code with buttons to copy and share it, and tells what a referral
 * earns. Two independent queries feed it: the profile gives the code and the configuration gives
 * the reward. Each part of the screen appears when its own answer is there, so a failure of one
 * leaves the other usable.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { copy } from '../../platform/clipboard';
import { getCOnfigData } from '../../services/configuration';
import { getProfileInfo } from '../../services/profiles';
import { sendCleverTapEvent } from '../../shell/analytics';
import { useServiceQuery } from '../../shell/load';
import { goBack } from '../../shell/navigate';
import { share } from '../../shell/share';
import { useUser } from '../../store/store';
import { Button } from '../../ui/Button';
import { Emphasis } from '../../ui/Emphasis';
import { FailedCard } from '../../ui/FailedCard';
import { Icon } from '../../ui/Icon';
import { Outline } from '../../ui/Outline';
import { Picture } from '../../ui/Picture';
import { Pressable } from '../../ui/Pressable';
import { Screen } from '../../ui/Screen';
import { Text } from '../../ui/Text';
import { Colors, height, radius, space } from '../../ui/theme';

export function Referral() {
  const userId = useUser()?._id ?? '';
  const profile = useServiceQuery(getProfileInfo, [userId]);
  const config = useServiceQuery(getCOnfigData, []);
  const code = profile.data?.referralCode;
  // Undefined until the configuration is there, and 0 when it names no reward. The texts below
  // test for undefined, so a reward of 0 is still written out.
  const reward = config.data && (config.data.quillocoinsRewardReferral ?? 0);
  // A failure counts only while its query has no data, so a failed refresh over an earlier answer
  // shows no card. If both fail, the profile's failure wins and the card speaks of the code.
  // Retrying refreshes both queries whichever of them failed.
  const failure = (!profile.data && profile.failure) || (!config.data && config.failure);

  // An effect may return only a cleanup function, so void drops whatever the call returns. The
  // empty list sends the event once per visit to the screen.
  useEffect(() => void sendCleverTapEvent('Refer Friend Displayed'), []);

  function shareLink() {
    // The button is disabled without a code as well. The check here also narrows the type to a
    // string for share.
    if (!code) return;
    share('referral', code);
    sendCleverTapEvent('Referral Share Clicked');
  }

  // This is built even before the reward is known, but it is placed only in the two texts that
  // wait for the reward.
  const coins = <Emphasis weight="semiBold">{reward} quillocoins</Emphasis>;
  return (
    <Screen
      title="Referral"
      onBack={goBack}
      foot={<Button title="Share Link" disabled={!code} onPress={shareLink} />}
    >
      <Picture art="create-match" width="100%" ratio={1.75} round={radius.card} style={styles.picture} />
      <Text role="heading" look="title" center>
        Refer your friend
      </Text>
      <Text tone="second" center style={styles.words}>
        {reward !== undefined && (
          <>
            Share your referral code and invite your friends via {'\n'}SMS, email, or WhatsApp to get {coins}
          </>
        )}
      </Text>
      {(profile.data || profile.isLoading) && <CodeBox code={code} isLoading={profile.isLoading} />}
      {reward !== undefined && (
        <Text tone="second" center style={styles.promise}>
          You will get {coins} when your friend joins Quillo app
        </Text>
      )}
      {failure && (
        <FailedCard
          title={profile.data ? 'The reward did not load' : 'Your referral code did not load'}
          reason={failure.message}
          onRetry={() => [profile, config].forEach(({ refresh }) => refresh())}
        />
      )}
    </Screen>
  );
}

/**
 * Has three states: an outline while the first answer is awaited, a sentence when the answer holds
 * no code, and the code itself. Referral leaves the box out when the profile failed without data,
 * so a failed load never reads as having no code.
 */
function CodeBox({ code, isLoading }: { code?: string; isLoading: boolean }) {
  if (!code) {
    return isLoading ? (
      <View role="progressbar" aria-label="Loading" style={styles.box}>
        <Outline width={110} height={18} />
      </View>
    ) : (
      <View style={styles.box}>
        <Text tone="second">You have no referral code yet.</Text>
      </View>
    );
  }
  return (
    <View style={styles.box}>
      <Text look="title" selectable style={styles.code}>
        {code}
      </Text>
      <Pressable
        role="button"
        aria-label="Copy your referral code"
        onPress={() => {
          copy(code, 'Copied', 4000);
          sendCleverTapEvent('Referral Code Clicked');
        }}
        style={styles.copy}
      >
        <Icon name="copy" size={20} color={Colors.active} />
        <Text look="strong" tone={Colors.active}>
          Copy
        </Text>
      </Pressable>
    </View>
  );
}

/**
 * The minimum height of words holds room for the invitation before the reward is known, so the
 * code box moves less when the text arrives. All states of the code box share the box style, which
 * keeps its height steady too.
 */
const styles = StyleSheet.create({
  picture: { marginVertical: space.m },
  words: { minHeight: 40 },
  promise: { alignSelf: 'center', maxWidth: 260 },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 64,
    marginVertical: space.m,
    paddingHorizontal: space.l,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: radius.card,
    borderColor: Colors.blueGrey2,
    backgroundColor: Colors.card,
  },
  code: { flex: 1, letterSpacing: 3 },
  copy: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: height.touch },
});
