import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { getProfileInfo } from '../../services/profiles';
import { Loaded } from '../../shell/Loaded';
import { useServiceQuery } from '../../shell/load';
import type { Shared } from '../../shell/share';
import { errorToast, successToast } from '../../shell/toast';
import { useStore } from '../../store/store';
import { Avatar } from '../../ui/Avatar';
import { EmptyList } from '../../ui/EmptyList';
import { Icon } from '../../ui/Icon';
import { Sheet } from '../../ui/layers/Sheet';
import { Outline } from '../../ui/Outline';
import { Spinner } from '../../ui/Spinner';
import { Strip } from '../../ui/Strip';
import { Text } from '../../ui/Text';
import { Colors, radius, space } from '../../ui/theme';
import { Touch } from '../../ui/Touch';
import { partnerIn, pictureOf, titleOf } from '../chat';
import { placeHere } from '../location';
import { ChatPicker } from './ChatPicker';
import { sendShare } from './sendShare';
import { targets } from './targets';
import { tellSent } from './tellSent';
import { useShareChats } from './useShareChats';

interface Props {
  item: Shared;
  userId: string;
  onClose: () => boolean; // whether it was open still
}

export default function ShareSheet({ item, userId, onClose }: Props) {
  const config = useStore(state => state.UserInfo.socialConfig);
  const chats = useShareChats('friends', userId);
  const profile = useServiceQuery(getProfileInfo, [userId]);
  const place = useServiceQuery(placeHere, []);
  const [picking, setPicking] = useState<'friends' | 'groups'>();
  const [sending, setSending] = useState<string>(); // the target or conversation that was pressed

  if (picking) return <ChatPicker kind={picking} item={item} userId={userId} onClose={onClose} />;

  const sharer = { referralCode: profile.data?.referralCode ?? '', place: place.data ?? '' };

  async function once(pressed: string, act: () => Promise<void>) {
    if (sending) return;
    setSending(pressed);
    await act().finally(() => setSending(undefined));
  }

  const press = ({ label, leadsTo, send }: (typeof targets)[number]) =>
    leadsTo
      ? setPicking(leadsTo)
      : once(label, async () => {
          const { said, failed, stays } = (await send?.(item, sharer)) ?? {};
          if (said) (failed ? errorToast : successToast)(said);
          if (!failed && !stays) onClose();
        });

  const sendTo = (chat: string) =>
    once(chat, async () => {
      const { failure } = await sendShare(item, [chat], userId);
      if (failure) return errorToast(failure.message);
      tellSent(onClose());
    });

  return (
    <Sheet title="Share" subtitle="Share this link" height={0.71} onClose={onClose}>
      <View style={styles.grid}>
        {targets
          .filter(({ isShown }) => !isShown || isShown(config, item))
          .map(target => {
            const { label, icon, color = '#1F4B69' } = target;
            const isOff = !target.leadsTo && !target.send;
            return (
              <Touch
                key={label}
                label={label}
                disabled={isOff}
                onPress={() => press(target)}
                style={[styles.target, isOff && styles.off]}
              >
                <View style={[styles.round, { backgroundColor: color }]}>
                  {sending === label ? (
                    <Spinner color={Colors.white} />
                  ) : (
                    <Icon name={icon} size={26} filled />
                  )}
                </View>
                <Text look="note" center>
                  {label}
                </Text>
              </Touch>
            );
          })}
      </View>
      <Text role="heading" look="heading" style={styles.heading}>
        Recent Chats
      </Text>
      <Loaded of={chats} name="Your chats" outline={<Outline height={74} />} empty={<EmptyList />}>
        {all => (
          <Strip>
            {all.map(chat => {
              const partner = partnerIn(chat, userId);
              if (!partner) return null;
              const name = titleOf(chat, userId);
              return (
                <Touch key={chat._id} onPress={() => sendTo(chat._id)} style={styles.person}>
                  {sending === chat._id ? (
                    <View style={styles.round}>
                      <Spinner />
                    </View>
                  ) : (
                    <Avatar name={partner.firstname} picture={pictureOf(chat, userId)} size={56} />
                  )}
                  <Text look="note" lines={1} center>
                    {name}
                  </Text>
                </Touch>
              );
            })}
          </Strip>
        )}
      </Loaded>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: space.l, marginHorizontal: -space.s },
  target: { width: '25%', alignItems: 'center', gap: space.s },
  off: { opacity: 0.5 },
  round: {
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
  },
  heading: { marginTop: space.m },
  person: { width: 72, alignItems: 'center', gap: space.s },
});
