import { copy } from '../../platform/clipboard';
import { fetchPicture } from '../../platform/pictures';
import { shareAnywhere, shareToApp } from '../../platform/sharing';
import { leadsToTab } from '../../rules/configuration';
import type { FrontEndConfig } from '../../services/configuration';
import type { Shared } from '../../shell/share';
import type { IconName } from '../../ui/Icon';
import { Colors } from '../../ui/theme';
import { sendPost, sendStory } from '../feed';

interface Sharer {
  referralCode: string;
  place: string; // where the user is, for the feed
}

interface Outcome {
  said?: string; // a toast
  failed?: boolean;
  stays?: boolean; // the sheet, for another try
}

interface Target {
  label: string;
  icon: IconName;
  color?: string;
  isShown?: (config: FrontEndConfig, item: Shared) => boolean;
  leadsTo?: 'friends' | 'groups';
  send?: (item: Shared, sharer: Sharer) => Promise<Outcome>; // without either it can't be pressed yet
}

const done = (isDone: boolean): Outcome => ({ stays: !isDone });
const invitation = ({ referralCode }: Sharer, gap = ' \n') =>
  referralCode && `${gap}Use my referral code : ${referralCode} to sign up on Quillo`;
const withScore = ({ message, scoreCard }: Shared) => (scoreCard ? `${message} \n ${scoreCard}` : message);

const pictureOf = async ({ picture }: Shared) =>
  typeof picture === 'string' ? fetchPicture(picture) : picture;

async function toFeed(send: () => Promise<{ ok: boolean }>, where: string): Promise<Outcome> {
  const isSent = await send().then(
    answer => answer.ok,
    () => false,
  );
  return isSent
    ? { said: `Shared to ${where} successfully` }
    : { said: 'Something went wrong', failed: true };
}

// What the share sheet offers, in its order.
export const targets: Target[] = [
  {
    label: 'Story',
    icon: 'plus-circle',
    isShown: (config, { picture }) => leadsToTab(config, 'feed') && picture !== undefined,
    send: (item, { place }) =>
      toFeed(async () => {
        const picture = await pictureOf(item);
        return picture ? sendStory(picture, place) : { ok: false };
      }, 'story'),
  },
  {
    label: 'Post',
    icon: 'camera',
    isShown: config => leadsToTab(config, 'feed'),
    send: (item, { place }) =>
      toFeed(async () => {
        const picture = await pictureOf(item);
        const caption = `${item.message} ${item.url}`;
        return sendPost({ files: picture ? [picture] : [], caption, location: place });
      }, 'post'),
  },
  {
    label: 'Groups',
    icon: 'users-three',
    color: Colors.shareGroupBg,
    isShown: config => leadsToTab(config, 'chat'),
    leadsTo: 'groups',
  },
  {
    label: 'Friends',
    icon: 'users',
    color: Colors.fadGreen,
    isShown: config => leadsToTab(config, 'chat'),
    leadsTo: 'friends',
  },
  {
    label: 'Copy Link',
    icon: 'link',
    color: Colors.copyBg,
    send: async ({ message, url }, sharer) => done(await copy(`${message} \n ${url}${invitation(sharer)}`)),
  },
  {
    label: 'WhatsApp',
    icon: 'whatsapp-logo',
    async send(item, sharer) {
      const url = item.url + invitation(sharer);
      return done(await shareToApp('WhatsApp', { message: withScore(item), url }));
    },
  },
  {
    label: 'Instagram',
    icon: 'instagram-logo',
    async send({ message, scoreCard, url }, sharer) {
      const words = scoreCard
        ? `${message} \n${scoreCard} ${url}${invitation(sharer, '\n')}`
        : `${message} ${url}${invitation(sharer, '\n\n')}`;
      return done(await shareToApp('Instagram', { message: words }));
    },
  },
  { label: 'X', icon: 'x-logo' },
  { label: 'LinkedIn', icon: 'linkedin-logo' },
  {
    label: 'More',
    icon: 'dots-three',
    color: Colors.moreBg,
    send: async item => done(await shareAnywhere({ message: withScore(item), url: item.url })),
  },
];
