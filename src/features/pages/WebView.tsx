import { goBack } from '../../shell/navigate';
import { webAddress } from '../../rules/webAddress';
import { Screen } from '../../ui/Screen';
import { PageScreen } from './PageScreen';

interface Props {
  title: string;
  link: string;
}

export default function WebView({ title, link }: Props) {
  const address = webAddress(link);
  return address ? <PageScreen title={title} link={address} /> : <Screen title={title} onBack={goBack} />;
}
