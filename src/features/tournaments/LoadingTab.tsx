import type { Loading } from '../../shell/load';
import { FailedCard } from '../../ui/FailedCard';
import { Outlines } from '../../ui/Outlines';
import { TabPage } from './TabPage';

// In the place of a tab's body, until it is known what it belongs to.
export const LoadingTab = ({ name, of: { failure, refresh } }: { name: string; of: Loading<unknown> }) => (
  <TabPage>
    {failure ? (
      <FailedCard title={`${name} did not load`} reason={failure.message} onRetry={refresh} />
    ) : (
      <Outlines />
    )}
  </TabPage>
);
