import { shareText } from '../rules/shareText';
import type { FormFile } from '../services/form';
import { DEEPLINK_ENDPOINT } from '../services/settings';
import { store } from '../store/store';
import { shared } from '../ui/shared';

// One item that goes to friends, groups, the feed or another app.
export interface Shared {
  message: string;
  url: string;
  scoreCard?: string; // the score lines of a match result
  picture?: string | FormFile; // the item's own picture, or a captured card
}

const item = shared<Shared | undefined>(undefined);

export const useShared = item.useValue;
export const endShare = () => item.set(undefined);

// Opens the share sheet on an item: `share('club', club)`. A captured card takes the place of the item's own picture.
export function share<Kind extends Parameters<typeof shareText>[0]>(
  kind: Kind,
  record: Parameters<typeof shareText<Kind>>[1],
  card?: FormFile,
) {
  const texts = store.getState().UserInfo.socialConfig;
  const text = shareText(kind, record, { site: DEEPLINK_ENDPOINT, texts });
  item.set(card ? { ...text, picture: card } : text);
}
