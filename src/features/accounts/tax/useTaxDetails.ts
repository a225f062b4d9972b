import { useState } from 'react';

import type { GstBillingDetails } from '../../../services/accounts';
import { problemsWith, taxDetailsOf, type TaxDetails } from './taxDetails';

// Nothing is judged before the first try to save; from then on every change is.
export function useTaxDetails(start?: GstBillingDetails | null) {
  const [details, setDetails] = useState(() => taxDetailsOf(start));
  const [isJudged, setJudged] = useState(false);
  const problems = problemsWith(details);
  const isRight = Object.keys(problems).length === 0;

  return {
    details,
    problems: isJudged ? problems : {},
    change: (part: Partial<TaxDetails>) => setDetails(before => ({ ...before, ...part })),
    judge() {
      setJudged(true);
      return isRight;
    },
  };
}
