/*
 * Gives the draw's screens their placeholder, failure card and notice. The outline and the notice
 * bring their own TabPage; DrawFailed does not, so its caller wraps it and can put more beside it.
 */
import type { Loading } from '../../../shell/load';
import { EmptyList } from '../../../ui/EmptyList';
import { FailedCard } from '../../../ui/FailedCard';
import { Outline } from '../../../ui/Outline';
import { Outlines } from '../../../ui/Outlines';
import { TabPage } from '../TabPage';

export const DrawOutline = () => (
  <TabPage>
    <Outlines count={4}>
      <Outline height={76} round={8} />
    </Outlines>
  </TabPage>
);

/**
 * Without a failure the reason is an empty text.
 */
export const DrawFailed = ({ name, of }: { name: string; of: Loading<unknown> }) => (
  <FailedCard title={`${name} did not load`} reason={of.failure?.message ?? ''} onRetry={of.refresh} />
);

export const DrawNotice = ({ words }: { words: string }) => (
  <TabPage>
    <EmptyList message={words} />
  </TabPage>
);
