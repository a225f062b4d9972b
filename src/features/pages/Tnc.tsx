import { operatorPages } from '.';
import { PageScreen } from './PageScreen';

export default function Tnc() {
  return <PageScreen {...operatorPages.terms} hasSteps />;
}
