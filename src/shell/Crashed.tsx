import { useEffect } from 'react';

import { answers } from '../store/answers';
import { FailedCard } from '../ui/FailedCard';
import { Screen } from '../ui/Screen';

interface Props {
  onBack?: () => void;
  onRetry: () => void;
}

// Stands in the place of a page that could not be drawn.
export function Crashed({ onBack, onRetry }: Props) {
  // A page that crashes on a kept answer never gets to ask for a better one.
  useEffect(() => void answers.resetQueries({ type: 'inactive' }), []);
  return (
    <Screen header={<></>} onBack={onBack}>
      <FailedCard title="Something went wrong" reason="Please try once more." onRetry={onRetry} />
    </Screen>
  );
}
