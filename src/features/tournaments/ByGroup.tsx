import { Fragment, useState, type ReactNode } from 'react';

import { getListOfGroup, knockouts, type Group } from '../../services/tournamentMatches';
import { useServiceQuery } from '../../shell/load';
import { Tabs } from '../../ui/Tabs';
import { LoadingTab } from './LoadingTab';
import { mayLeave } from './unsaved';

interface Props {
  tournamentId: string;
  categoryId: string;
  opensOn?: string; // until one is chosen; the first group unless told
  withoutGroups?: ReactNode; // in the place of all; otherwise "Knockouts" stands alone
  children: (group: Group) => ReactNode;
}

// The strip of a category's groups, "Knockouts" last, over a body that belongs to one of them.
export function ByGroup({ tournamentId, categoryId, opensOn, withoutGroups, children }: Props) {
  const list = useServiceQuery(getListOfGroup, [categoryId, tournamentId]);
  const [chosenId, setChosenId] = useState<string>();
  const { data, failure } = list;
  // After a failure an empty list may be from before the draw.
  if (!data || (failure && data.length === 0)) return <LoadingTab name="The groups" of={list} />;
  if (data.length === 0 && withoutGroups) return withoutGroups;

  const groups = [...data, knockouts];
  const group = groups.find(({ _id }) => _id === (chosenId ?? opensOn)) ?? data[0] ?? knockouts;

  async function choose(name: string) {
    if (name !== group.group_name && (await mayLeave()))
      setChosenId(groups.find(one => one.group_name === name)?._id);
  }

  return (
    <>
      <Tabs titles={groups.map(({ group_name }) => group_name)} chosen={group.group_name} onChoose={choose} />
      <Fragment key={group._id}>{children(group)}</Fragment>
    </>
  );
}
