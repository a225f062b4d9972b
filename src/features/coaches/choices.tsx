/*
 * Builds the title and value pairs that the choice sheets of this feature show, from fixed names
 * or from records. For lists that come from a service, loadedChoices adds the loading and failure
 * states.
 */
import { getFacilityList } from '../../services/clubs';
import { useServiceQuery, type Loading } from '../../shell/load';
import type { Choice, ChoiceSheetProps } from '../../ui/ChoiceSheet';
import { FailedCard } from '../../ui/FailedCard';
import { isTestClub } from '../clubs';

export const asChoices = (names: readonly string[]) => names.map(name => ({ title: name, value: name }));

export const byId = (records: readonly { _id: string; name: string }[]) =>
  records.map(({ _id, name }) => ({ title: name, value: _id }));

// For a field whose choices come from a service. If they didn't, they are asked for again when it opens.
export function loadedChoices<Row>(
  name: string,
  { data, isLoading, failure, refresh }: Loading<Row[]>,
  choicesOf: (rows: Row[]) => Choice<string>[],
): ChoiceSheetProps<string> {
  // Without an answer the list is empty, not undefined. onOpen is set just while there is a
  // failure, so opening a field that did load asks for nothing.
  return {
    choices: choicesOf(data ?? []),
    isSearchable: true,
    isLoading,
    failure: failure && (
      <FailedCard title={`${name} did not load`} reason={failure.message} onRetry={refresh} />
    ),
    onOpen: failure && refresh,
  };
}

export function useClubChoices() {
  // Test clubs are dropped here, so a field that uses this hook doesn't offer them.
  const listed = useServiceQuery(getFacilityList, []);
  return loadedChoices('The clubs', listed, clubs => byId(clubs.filter(club => !isTestClub(club))));
}
