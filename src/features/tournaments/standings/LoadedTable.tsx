import type { ReactNode } from 'react';

import type { Loading } from '../../../shell/load';
import { Loaded } from '../../../shell/Loaded';
import { EmptyList } from '../../../ui/EmptyList';
import { TabPage } from '../TabPage';
import { TableOutline } from './ScoreTable';

interface Props<Row> {
  of: Loading<Row[]>;
  name: string;
  notice?: string | false; // in the place of rows that this user may not see yet
  children: (rows: Row[]) => ReactNode;
}

// A tab's rows, or why there are none to see.
export function LoadedTable<Row>({ of, name, notice, children }: Props<Row>) {
  if (of.data?.length && !notice) return children(of.data);
  return (
    <TabPage onRefresh={of.refresh}>
      <Loaded of={of} name={name} outline={<TableOutline />} empty={<EmptyList message="No Data Found" />}>
        {() => notice && <EmptyList message={notice} />}
      </Loaded>
    </TabPage>
  );
}

export const groupsNotPublished = 'Standing Table Not Published Yet';
