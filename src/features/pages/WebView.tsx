import { goBack } from '../../shell/navigate';
import { webAddress } from '../../rules/webAddress';
import { EmptyList } from '../../ui/EmptyList';
import { Screen } from '../../ui/Screen';
import { PageScreen } from './PageScreen';

interface Props {
  title: string;
  link: string;
}

export default function WebView({ title, link }: Props) {
  const address = webAddress(link);
  if (address) return <PageScreen title={title} link={address} />;
  return (
    <Screen title={title || 'Page'} onBack={goBack}>
      <EmptyList message="There is no page to show" />
    </Screen>
  );
}
