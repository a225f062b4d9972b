import { shareText } from '../../rules/shareText';
import { DEEPLINK_ENDPOINT } from '../../services/settings';
import type { ToShare } from '../../shell/share';
import { useStore } from '../../store/store';
import ShareSheet from './ShareSheet';

interface Props {
  asked: ToShare;
  userId: string;
  onClose: () => boolean;
}

// Puts into words what is shared. The words come with the sheet, not with every card that has a share button.
export default function Share({ asked: { kind, record, card }, ...sheet }: Props) {
  const texts = useStore(state => state.UserInfo.socialConfig);
  const text = shareText(kind, record, { site: DEEPLINK_ENDPOINT, texts });
  return <ShareSheet item={card ? { ...text, picture: card } : text} {...sheet} />;
}
