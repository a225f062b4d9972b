import { useQueries } from '@tanstack/react-query';

import { formatOf } from '../../../rules/formats';
import { answerOf, keyOf } from '../../../shell/keys';
import { useScreenFocus } from '../../../ui/layers/navigation';
import type { OfTournament } from '../useTournament';
import { tabs, type TabName } from './tabs';

// The tabs that this user has in this tournament. The one that is open stays, whatever a later answer says.
export function useTabs(home: OfTournament | undefined, open: TabName) {
  const { _id: id = '', tournament_formate } = home?.tournament ?? {};
  const format = formatOf(tournament_formate);
  const ofFormat = tabs.filter(
    ({ name, ofSomeFormats }) => home && (!ofSomeFormats || format.tabs.some(tab => tab === name)),
  );
  const sure = ofFormat.filter(({ isFor }) => !isFor || (home && isFor(home)));
  const unsure = ofFormat.flatMap(tab =>
    tab.orWith && !sure.includes(tab) ? { tab, load: tab.orWith } : [],
  );

  const answers = useQueries({
    queries: unsure.map(({ load }) => ({
      queryKey: keyOf(load, id),
      queryFn: () => answerOf(() => load(id)),
    })),
    subscribed: useScreenFocus(),
  });
  const found = unsure.filter((_, at) => answers[at]?.data?.length).map(({ tab }) => tab);

  // A tab that comes late would push those behind it from under the finger: they wait for its answer.
  const awaited = unsure.find((_, at) => !answers[at]?.isFetched)?.tab;
  const settled = awaited ? ofFormat.slice(0, ofFormat.indexOf(awaited)) : ofFormat;
  const shown = settled.filter(tab => sure.includes(tab) || found.includes(tab));

  return {
    tabs: ofFormat.filter(tab => tab.name === open || shown.includes(tab)),
    refreshTabs: () => Promise.all(answers.map(({ refetch }) => refetch())),
  };
}
