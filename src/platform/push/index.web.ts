import { showToast } from '../../ui/toasts';
import { recorder } from '../recorder';
import { storage } from '../storage';
import { isOnScreen } from './onScreen';
import type { Push, PushListener } from './records';

export type { Push, PushData } from './records';

const savedUnder = 'pushToken';

export const askToNotify = async () => true;

// Browsers have no push service here: the sandbox, where there is one, delivers to whoever listens under this token.
export async function pushToken() {
  if (!recorder) return undefined;
  const token = storage.read(savedUnder) ?? crypto.randomUUID();
  storage.write(savedUnder, token);
  return token;
}

export async function forgetPushToken() {
  storage.remove(savedUnder);
}

export function listenForPushes({ arrived, opened }: PushListener) {
  let source: EventSource | undefined;
  let isOver = false;
  pushToken().then(token => {
    if (isOver || !token) return;
    source = new EventSource(`${recorder}/pushes?token=${encodeURIComponent(token)}`);
    source.onmessage = ({ data }) => {
      const { opened: whileAway, ...push } = JSON.parse(data) as Push & { opened?: string };
      if (whileAway) return opened(push);
      if ((push.title !== undefined || push.body !== undefined) && !isOnScreen(push)) {
        showToast({
          type: 'success',
          text1: push.title || 'Notification',
          text2: push.body || 'Notification',
          time: 3500,
          atTop: true,
        });
      }
      arrived(push);
    };
  });
  return () => {
    isOver = true;
    source?.close();
  };
}
