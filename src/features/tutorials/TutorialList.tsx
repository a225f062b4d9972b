import { useState } from 'react';

import { Loaded } from '../../shell/Loaded';
import { goBack } from '../../shell/navigate';
import { EmptyList } from '../../ui/EmptyList';
import { List } from '../../ui/List';
import { Outlines } from '../../ui/Outlines';
import { Screen } from '../../ui/Screen';
import { SportFilter } from '../../ui/SportFilter';
import { TutorialCard } from './TutorialCard';
import { ofSport, useTutorials, type TutorialKind } from './tutorials';

const empty = <EmptyList message="No Tutorials Found" />;

const titles = { training: 'Training Tutorials', howTo: 'How To Tutorials' };

export function TutorialList({ kind }: { kind: TutorialKind }) {
  const [sport, setSport] = useState('');
  const tutorials = useTutorials(kind);
  return (
    <Screen
      title={titles[kind]}
      onBack={goBack}
      actions={<SportFilter selectedSport={sport} setSelectedSport={setSport} />}
      scroll={false}
    >
      <List
        rows={ofSport(tutorials.data ?? [], sport)}
        idOf={({ _id }) => _id}
        draw={tutorial => <TutorialCard tutorial={tutorial} />}
        ListEmptyComponent={
          <Loaded of={tutorials} name="The tutorials" outline={<Outlines />} empty={empty}>
            {() => empty}
          </Loaded>
        }
        onRefresh={tutorials.refresh}
      />
    </Screen>
  );
}
