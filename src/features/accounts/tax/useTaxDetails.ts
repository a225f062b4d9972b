import { useRef, useState } from 'react';
import type { TextInput } from 'react-native';

import type { GstBillingDetails } from '../../../services/accounts';
import { problemsWith, taxDetailsOf, taxFields, type TaxDetails } from './taxDetails';

// Nothing is judged before the first try to save; from then on every change is.
export function useTaxDetails(start?: GstBillingDetails | null) {
  const [details, setDetails] = useState(() => taxDetailsOf(start));
  const [isJudged, setJudged] = useState(false);
  const problems = problemsWith(details);
  const inputs = useRef<Partial<Record<keyof TaxDetails, TextInput | null>>>({});

  return {
    details,
    problems: isJudged ? problems : {},
    change: (part: Partial<TaxDetails>) => setDetails(before => ({ ...before, ...part })),
    hold: (key: keyof TaxDetails, input: TextInput | null) => void (inputs.current[key] = input),
    judge() {
      setJudged(true);
      const wrong = taxFields.find(({ key }) => problems[key]);
      if (wrong) inputs.current[wrong.key]?.focus(); // it may be out of sight
      return !wrong;
    },
  };
}
