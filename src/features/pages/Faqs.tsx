import { operatorPages } from '.';
import { PageScreen } from './PageScreen';

export default function Faqs() {
  return <PageScreen {...operatorPages.faqs} />;
}
