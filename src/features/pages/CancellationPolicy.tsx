import { operatorPages } from '.';
import { PageScreen } from './PageScreen';

export default function CancellationPolicy() {
  return <PageScreen {...operatorPages.policy} hasSteps />;
}
