import { useEffect, useRef, useState } from 'react';

import { getAllUsersPaginateList, type Player } from '../../../services/players';
import { useAction } from '../../../shell/act';
import { tell } from '../../../shell/ask';
import { Elsewhere } from '../../../shell/Elsewhere';
import { Loaded } from '../../../shell/Loaded';
import { PagesFoot } from '../../../shell/LoadedList';
import { goBack, replaceScreen } from '../../../shell/navigate';
import { usePagedQuery } from '../../../shell/pages';
import { useSearch } from '../../../shell/useSearch';
import { useStore } from '../../../store/store';
import { Button } from '../../../ui/Button';
import { EmptyList } from '../../../ui/EmptyList';
import { useIsHere } from '../../../ui/layers/navigation';
import { List, type ListHandle } from '../../../ui/List';
import { Outlines } from '../../../ui/Outlines';
import { Screen } from '../../../ui/Screen';
import { useKeyboardShows } from '../../../ui/useKeyboardShows';
import { isPlayedAlone } from '../../events';
import { PersonRow, Ratings, usePicks } from '../../players';
import { teamKeys } from '../teams';
import { TournamentPage } from '../TournamentPage';
import { useCategory } from '../useCategory';
import type { OfTournament } from '../useTournament';
import { AddPlayerHead, type CategoryChoice } from './AddPlayerHead';
import { addPlayers } from './addPlayers';

interface Props {
  id: string; // of the tournament
  categoryId?: string; // that it opens on
}

const title = 'Add Player';
const toEvents = () => replaceScreen('AllEvent');

// The organiser puts players into a category, and takes teams out of it.
export default function AddPlayer({ id, categoryId }: Props) {
  return <TournamentPage id={id} title={title} Page={InTournament} more={categoryId} />;
}

function InTournament({ tournament, isOrganiser, more: first }: OfTournament & { more?: string }) {
  const { categories, category: stored, choose } = useCategory(tournament);
  const [chosenId, setChosenId] = useState(first);
  const category = categories.find(({ category_id }) => category_id === chosenId) ?? stored;

  function onCategory(categoryId: string) {
    setChosenId(categoryId);
    choose(categoryId);
  }

  if (!isOrganiser) return <Elsewhere go={toEvents} />;
  if (category) return <InCategory tournamentId={tournament._id} {...{ categories, category, onCategory }} />;
  return (
    <Screen title={title} onBack={goBack}>
      <EmptyList message="No Data Found" />
    </Screen>
  );
}

const head = 'head'; // the list's first row
const idOf = (row: Player | typeof head) => (row === head ? row : row._id);

function InCategory(choice: CategoryChoice) {
  const { tournamentId, category } = choice;
  const place = useStore(state => state.UserInfo.userPresentLocation);
  const search = useSearch(300);
  const players = usePagedQuery(
    getAllUsersPaginateList,
    page => [{ page, keyword: search.words, gender: category.gender_filter, place }],
    { idOf },
  );

  // Players who were picked for one category never go into another.
  const picks = usePicks<Player>(Infinity);
  const [pickedFor, setPickedFor] = useState(category.category_id);
  if (pickedFor !== category.category_id) {
    setPickedFor(category.category_id);
    picks.clear();
  }
  const count = picks.players.length;

  // What stood above the search gives way to a keyboard: in a list that has scrolled, the field would leave with it.
  const isTyping = useKeyboardShows();
  const list = useRef<ListHandle>(null);
  useEffect(() => void (isTyping && list.current?.scrollToTop()), [isTyping]);

  const isHere = useIsHere();
  const { run, isRunning } = useAction(addPlayers, {
    changes: teamKeys(tournamentId),
    done() {
      if (isHere()) goBack();
      tell('Player added successfully', 'Success');
    },
    failed: ({ message }) => void tell(message.trim(), 'Error'),
  });
  const add = () =>
    run({
      category_id: category.category_id,
      registration_type: isPlayedAlone(category) ? 'individual' : 'team',
      user_ids: picks.players.map(({ _id }) => _id),
      tournament_id: tournamentId,
    });

  const nobody = <EmptyList message="No Data Found" />;
  return (
    <Screen
      title={title}
      onBack={goBack}
      scroll={false}
      foot={
        <Button
          title={count ? `${title}(${count})` : title}
          disabled={!count}
          busy={isRunning}
          onPress={add}
        />
      }
    >
      <List<Player | typeof head>
        ref={list}
        gap={0}
        rows={[head, ...(players.data ?? [])]}
        idOf={idOf}
        draw={row =>
          row === head ? (
            <AddPlayerHead {...choice} search={search} count={count} isTyping={isTyping} />
          ) : (
            <PersonRow
              player={row}
              note={<Ratings player={row} />}
              isPicked={picks.has(row)}
              onPress={() => picks.toggle(row)}
            />
          )
        }
        foot={
          <Loaded of={players} name="The players" outline={<Outlines />} empty={nobody}>
            {() => <PagesFoot of={players} />}
          </Loaded>
        }
        onShown={(first, last) => players.onShown(Math.max(0, first - 1), Math.max(0, last - 1))}
        onRefresh={players.refresh}
      />
    </Screen>
  );
}
