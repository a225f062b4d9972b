/*
 * Loads the knockout group's draw and shows it as a Bracket, or else an outline, a failure card or
 * a notice. The order of the checks matters: a draw that does not exist yet is named as such
 * before the right to see it is asked.
 */
import { knockouts } from '../../../services/tournamentMatches';
import { TabPage } from '../TabPage';
import { Bracket } from './Bracket';
import { DrawFailed, DrawNotice, DrawOutline } from './DrawStates';
import { maySeeDraw, useDraw, type OfCategory } from './useDraw';
import { variants, type VariantName } from './variants';
import { stateOf } from './whatToShow';

interface Props extends OfCategory {
  variant?: VariantName;
}

// The knockout that follows a category's groups.
export function Knockouts({ variant = 'draw', ...of }: Props) {
  const draw = useDraw(of, knockouts._id);
  const state = stateOf(draw);
  const isMissing = draw.failure?.status === 200; // a success without a list: there is none yet
  if (state === 'loading') return <DrawOutline />;
  if (state === 'failed' && !isMissing)
    return (
      <TabPage>
        <DrawFailed name="The knockouts" of={draw} />
      </TabPage>
    );
  // Takes both an empty list and the failure with status 200 let through above.
  if (!draw.data?.length) return <DrawNotice words={variants[variant].notDrawn} />;
  if (!maySeeDraw(of)) return <DrawNotice words="Knockouts Not Published Yet" />;
  // The key starts a new Bracket for each category, so an open card does not carry over.
  return (
    <Bracket key={of.category.category_id} draw={draw.data} tournament={of.tournament} variant={variant} />
  );
}
