import { copy } from '../../platform/clipboard';
import { shareToApp } from '../../platform/sharing';
import type { Conversation } from '../../services/chat';
import { found } from './chats';
import { targets } from './targets';

jest.mock('../../platform/clipboard', () => ({ copy: jest.fn() }));
jest.mock('../../platform/sharing', () => ({ shareToApp: jest.fn() }));
jest.mock('../feed', () => ({}));

const chatWith = (firstname: string, lastname: string) =>
  ({ _id: firstname, users: [{ _id: firstname, firstname, lastname }, { _id: 'me' }] }) as Conversation;

test.each([
  ['Ananya Iyer', ['Ananya']],
  ['iyer ', ['Ananya']],
  ['Ana', ['Ananya']], // and not priyA NAir
  ['', ['Ananya', 'Priya']],
])('a search for %p finds the friends %p', (search, names) => {
  const chats = [chatWith('Ananya', 'Iyer'), chatWith('Priya', 'Nair')];
  expect(found(chats, search, 'me').map(({ _id }) => _id)).toEqual(names);
});

test.each([
  ['Copy Link', copy],
  ['WhatsApp', shareToApp],
  ['Instagram', shareToApp],
])('%s invites with the referral code, and not at all without one', async (name, way) => {
  const sent = async (referralCode: string) => {
    const { send } = targets.find(({ label }) => label === name)!;
    await send?.({ message: 'Play!', url: 'https://quillo.example/cb/1' }, { referralCode, place: '' });
    return JSON.stringify(jest.mocked(way).mock.lastCall);
  };
  expect(await sent('ROH001')).toContain('\\nUse my referral code : ROH001 to sign up on Quillo');
  expect(await sent('')).toMatch(/cb\/1"}?]$/);
});
