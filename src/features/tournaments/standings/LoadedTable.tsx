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
  return (
    <TabPage>
      <Loaded of={of} name={name} outline={<TableOutline />} empty={<EmptyList message="No Data Found" />}>
        {rows => (notice ? <EmptyList message={notice} /> : children(rows))}
      </Loaded>
    </TabPage>
  );
}

export const groupsNotPublished = 'Standing Table Not Published Yet';
