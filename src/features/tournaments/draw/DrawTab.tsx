/*
 * Shows a category's draw in the form that whatToShow picks: outline, notice, schedule form,
 * groups, table or bracket. DrawTab holds the wish for the table above the categories, and
 * CategoryDraw feeds it into that choice along with the loaded draw and the viewer's rights. The
 * buttons beside the category's field only change the wish; the next render then picks again.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { knockouts, type Draw } from '../../../services/tournamentMatches';
import type { Loading } from '../../../shell/load';
import { Beside, ByCategory } from '../ByCategory';
import { ByGroup } from '../ByGroup';
import { FixtureEditor } from '../fixtures/FixtureEditor';
import { useKeptUntil } from '../schedule/keptEntries';
import { ScheduleForm } from '../schedule/ScheduleForm';
import { SquareButton } from '../SquareButton';
import { TabPage } from '../TabPage';
import { mayLeave } from '../unsaved';
import type { OfTournament } from '../useTournament';
import { Bracket } from './Bracket';
import { DrawFailed, DrawNotice, DrawOutline } from './DrawStates';
import { Knockouts } from './Knockouts';
import { Publish } from './Publish';
import { maySeeDraw, useDraw, type OfCategory } from './useDraw';
import { stateOf, tableNotPublished, whatToShow } from './whatToShow';

// The tab "Draw" of every format.
export function DrawTab(home: OfTournament) {
  const [wantsTable, setWantsTable] = useState(false); // outlasts a change of category
  return (
    <ByCategory tournament={home.tournament}>
      {category => (
        <CategoryDraw {...home} category={category} wantsTable={wantsTable} onWantsTable={setWantsTable} />
      )}
    </ByCategory>
  );
}

interface Props extends OfCategory {
  wantsTable: boolean;
  onWantsTable: (wantsTable: boolean) => void;
}

function CategoryDraw({ wantsTable, onWantsTable, ...of }: Props) {
  const draw = useDraw(of);
  const shown = whatToShow({
    format: of.tournament.tournament_formate,
    draw,
    isOrganiser: of.isOrganiser,
    isPublished: of.category.is_published === true,
    wantsTable,
  });
  // Stands above the early returns because a hook has to run on every render, also while the draw
  // loads.
  useKeptUntil(stateOf(draw) === 'drawn', of.category.category_id);

  // Leaving the table can lose what is being edited, so mayLeave is awaited first and a refusal
  // keeps the table. The way from bracket to table asks nothing.
  async function showBracket() {
    if (await mayLeave()) onWantsTable(false);
  }

  if (shown.is === 'loading') return <DrawOutline />;
  if (shown.is === 'notice') return <DrawNotice words={shown.words} />;
  // Both cases return the same component in the same place, so React keeps the ScheduleForm and
  // its state when the draw goes from 'form' to 'failed' and back.
  if (shown.is === 'form' || shown.is === 'failed')
    return <Undrawn {...of} draw={draw} hasFailed={shown.is === 'failed'} />;
  // Publish follows all three views. The way back to the bracket shows only if the table was asked
  // for; a table picked for another reason gets no such button.
  return (
    <>
      {shown.is === 'groups' && <Groups {...of} />}
      {shown.is === 'table' && <FixtureEditor {...of} />}
      {shown.is === 'bracket' && <Bracket draw={draw.data ?? []} tournament={of.tournament} />}
      {shown.is === 'bracket' && of.isOrganiser && (
        <Beside side="right">
          <SquareButton icon="pencil-simple" label="Show table" onPress={() => onWantsTable(true)} />
        </Beside>
      )}
      {shown.is === 'table' && wantsTable && (
        <Beside side="left">
          <SquareButton icon="arrow-left" label="Show bracket" onPress={showBracket} />
        </Beside>
      )}
      <Publish {...of} />
    </>
  );
}

// A failure hides the form, which stays as it is, with a press that is under way, until the draw is known to be empty again.
function Undrawn({ draw, hasFailed, ...of }: OfCategory & { draw: Loading<Draw>; hasFailed: boolean }) {
  // The form needs draw.data as well: a first load that fails has none, so only the failure card
  // shows. With data from before, the form stays mounted under the card.
  return (
    <TabPage>
      {hasFailed && <DrawFailed name="The draw" of={draw} />}
      {of.isOrganiser && draw.data && (
        <View style={hasFailed && styles.hidden}>
          <ScheduleForm tournament={of.tournament} category={of.category} />
        </View>
      )}
    </TabPage>
  );
}

/**
 * The right to see the draw is checked before the kind of group, so the knockouts are held back by
 * the same notice as the tables. Only then does the id decide between Knockouts and a
 * FixtureEditor for that one group.
 */
const Groups = (of: OfCategory) => (
  <ByGroup tournamentId={of.tournament._id} categoryId={of.category.category_id}>
    {({ _id }) => {
      if (!maySeeDraw(of)) return <DrawNotice words={tableNotPublished} />;
      if (_id === knockouts._id) return <Knockouts {...of} />;
      return <FixtureEditor {...of} groupId={_id} />;
    }}
  </ByGroup>
);

const styles = StyleSheet.create({ hidden: { display: 'none' } });
