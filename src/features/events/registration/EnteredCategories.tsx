/*
 * Shows the main category and the package of an entry, and under them the categories the player
 * holds in the tournament. The names stand outside `Loaded`, so they need not wait for the held
 * categories; the folding card does, and is left out when the list is empty.
 */
import type { Registration } from '../../../services/events';
import { useServiceQuery } from '../../../shell/load';
import { Loaded } from '../../../shell/Loaded';
import { useUser } from '../../../store/store';
import { Card } from '../../../ui/Card';
import { FoldingCard } from '../../../ui/FoldingCard';
import { Outlines } from '../../../ui/Outlines';
import { Section } from '../../../ui/Section';
import { Text } from '../../../ui/Text';
import { CategoryChips } from '../CategoryChips';
import { heldIn } from '../useStanding';

export function EnteredCategories({ registration }: { registration: Registration }) {
  const { tournament_id, main_category, selected_package } = registration;
  const held = useServiceQuery(heldIn, [tournament_id, useUser()?._id ?? '', true]);
  // Held categories come first, so `find` prefers their name when both lists have the same id.
  // Until they have loaded, the tournament's own list can already supply it.
  const all = [...(held.data?.categories ?? []), ...(registration.tournament?.tournament_category_ids ?? [])];
  return (
    <>
      <Named
        title="Main Category"
        name={all.find(({ _id }) => _id === main_category)?.ui_name_for_tournament}
      />
      <Named title="Selected Package" name={selected_package?.name} />
      <Loaded of={held} name="Your categories" outline={<Outlines count={1} />}>
        {({ categories }) =>
          categories.length > 0 && (
            <FoldingCard startsOpen title="Registered  categories">
              <CategoryChips categories={categories} />
            </FoldingCard>
          )
        }
      </Loaded>
    </>
  );
}

/**
 * Draws nothing without a name, which spares the caller a check: the main category may be in
 * neither list, and the package may be missing.
 */
const Named = ({ title, name }: { title: string; name?: string }) =>
  name ? (
    <Section title={title}>
      <Card>
        <Text look="strong">{name}</Text>
      </Card>
    </Section>
  ) : null;
