/*
 * Lists coaching programmes in one of two modes. Normally a search by filter or club fills the
 * list; after "Clear" all programmes come, sorted by distance. What was asked last lies in one
 * state value, and it decides which of the two queries runs and which rows are drawn.
 */
import { useState } from 'react';

import type { Near } from '../../../services/address';
import { getAllCoachProgram, getCoachProgramFilter } from '../../../services/coaching';
import { useServiceQuery } from '../../../shell/load';
import { LoadedList } from '../../../shell/LoadedList';
import { goBack } from '../../../shell/navigate';
import { useStore } from '../../../store/store';
import { EmptyList } from '../../../ui/EmptyList';
import { Screen } from '../../../ui/Screen';
import { ProgramCard } from '../ProgramCard';
import { ProgramOutlines } from '../ProgramOutlines';
import { FilterBottomSheet } from './FilterBottomSheet';
import { nearestFirst, noFilter, searchOf, type Filter } from './search';

interface Asked {
  filter?: Filter;
  near?: Near; // after "Clear": all programmes, by their distance from here
}

// Opened for a club it shows that one's, until a filter says otherwise.
export default function OurCoachingPrograms({ id: clubId }: { id?: string }) {
  const here = useStore(state => state.UserInfo.userCurrentLocation);
  // Each ask replaces the whole value, so filter and near are never set together: applying a
  // filter ends the sorting by distance, and "Clear" drops the filter.
  const [{ filter, near }, ask] = useState<Asked>({});
  const search = filter ? searchOf(filter) : { facility: clubId };
  // The conditions of the two queries exclude each other, so just the one whose rows are shown is
  // asked.
  const found = useServiceQuery(getCoachProgramFilter, [search], { when: !near });
  const all = useServiceQuery(getAllCoachProgram, [], { when: near !== undefined });

  // The list's key is the position or the search, so a change of either mounts a new list instead
  // of keeping the old one's scroll position.
  return (
    <Screen
      title="Coaching Programs"
      onBack={goBack}
      scroll={false}
      actions={
        <FilterBottomSheet
          of="programs"
          inForce={filter ?? noFilter}
          onApply={filter => ask({ filter })}
          onClear={() => ask({ near: here })}
        />
      }
    >
      <LoadedList
        key={JSON.stringify(near ?? search)}
        of={near ? all : found}
        rows={near && nearestFirst(all.data ?? [], near)}
        name="The programmes"
        idOf={({ _id }) => _id}
        draw={program => <ProgramCard program={program} />}
        outline={<ProgramOutlines />}
        empty={<EmptyList message="No Coaching Program Found" />}
      />
    </Screen>
  );
}
