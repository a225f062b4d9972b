import { useState } from 'react';

import type { Tournament } from '../../../services/events';
import type { Category, TournamentPayload } from '../../../services/tournaments';
import { useForm } from '../../../shell/form';
import { useToday } from '../../../shell/useToday';
import { useStore, useUser } from '../../../store/store';
import type { CategoryValues } from './categories/categoryValues';
import { faultsOf, typingError, type TypedName } from './checks';
import { newTournament, valuesOf, type TournamentFormValues } from './formValues';
import { offerOf } from './offer';

// A "Create" that may have made its tournament.
export interface Unanswered {
  request: TournamentPayload;
  values: TournamentFormValues;
  categories: Category[]; // if it has, the services list them as unused no longer
}

// All that the form keeps on the device.
export interface Draft extends TournamentFormValues {
  typed: Partial<Record<string, Partial<CategoryValues>>>; // into categories, by their id, and not saved
  addedIds: string[]; // categories that a stored tournament gets with the next "Update"
  listedBefore: string[] | null; // the categories listed when one was sent of which no answer came
  unanswered: Unanswered | null;
}

export const without = (typed: Draft['typed'], id: string) =>
  Object.fromEntries(Object.entries(typed).filter(([other]) => other !== id));

// The form of a stored tournament, or of a new one.
export function useSetup(tournament?: Tournament) {
  const config = useStore(state => state.UserInfo.socialConfig);
  const offer = offerOf(config, useUser()?.mobileno);
  const start = tournament
    ? valuesOf(tournament)
    : { ...newTournament, tournament_format: offer.firstFormat };
  const formats = tournament ? [start.tournament_format, ...offer.allowed] : offer.allowed;
  const today = useToday();
  // A draft may have lain for weeks. A tournament that exists, or may, can have begun.
  const faults = (draft: Draft) =>
    faultsOf(draft, formats, tournament || draft.unanswered ? '' : today, start.contact_number);
  const form = useForm<Draft>({
    start: { ...start, typed: {}, addedIds: [], listedBefore: null, unanswered: null },
    problemsWith: values => Object.fromEntries(faults(values).map(one => [one.field, one.error])),
    draft: `tournament ${tournament?._id ?? 'new'}`,
  });
  const { values, change } = form;
  const [typedIn, setTypedIn] = useState<TypedName[]>([]); // since the last try to send

  function type(field: TypedName, text: string) {
    change({ [field]: text });
    setTypedIn(before => (before.includes(field) ? before : [...before, field]));
  }

  const [fault] = faults(values);

  function judge() {
    setTypedIn([]);
    form.judge();
    return fault?.toast;
  }

  const typing = Object.fromEntries(typedIn.map(field => [field, typingError(field, values[field])]));
  const problems: typeof form.problems = { ...form.problems, ...typing };
  return { ...form, problems, isFilled: !fault, type, judge, tournament, start, offer };
}

export type Setup = ReturnType<typeof useSetup>;
