/*
 * The screen behind both kinds of tutorials: the kind picks the title and the service, and the
 * chosen sport narrows the loaded rows. Filtering happens on the phone, so another sport asks the
 * services for nothing.
 */
import { useState } from 'react';

import { LoadedList } from '../../shell/LoadedList';
import { goBack } from '../../shell/navigate';
import { SportFilter } from '../../shell/SportFilter';
import { EmptyList } from '../../ui/EmptyList';
import { Outlines } from '../../ui/Outlines';
import { Screen } from '../../ui/Screen';
import { TutorialCard, TutorialOutline } from './TutorialCard';
import { ofSport, useTutorials, type TutorialKind } from './tutorials';

/**
 * Has the same keys as tutorialSources; a new kind needs an entry in both.
 */
const titles = { training: 'Training Tutorials', howTo: 'How To Tutorials' };

export function TutorialList({ kind }: { kind: TutorialKind }) {
  // Empty means every sport, as ofSport lets all rows through then.
  const [sport, setSport] = useState('');
  const tutorials = useTutorials(kind);
  return (
    <Screen
      title={titles[kind]}
      onBack={goBack}
      actions={<SportFilter selectedSport={sport} setSelectedSport={setSport} />}
      scroll={false}
    >
      <LoadedList
        of={tutorials}
        name="The tutorials"
        rows={ofSport(tutorials.data ?? [], sport)}
        idOf={({ _id }) => _id}
        draw={tutorial => <TutorialCard tutorial={tutorial} />}
        outline={
          <Outlines>
            <TutorialOutline />
          </Outlines>
        }
        empty={<EmptyList message="No Tutorials Found" />}
      />
    </Screen>
  );
}
