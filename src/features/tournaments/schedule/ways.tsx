// The two blocks whose content is changed on a screen of its own.
import { navigateToScreen } from '../../../shell/navigate';
import { Button } from '../../../ui/Button';
import { IconButton } from '../../../ui/IconButton';
import { Colors } from '../../../ui/theme';
import { roundName } from '../standings/plannedPoints';
import type { BlockProps } from './blockProps';
import { Labelled } from './Labelled';
import { Tile, Tiles } from './Tiles';

export const Seedings = ({ facts, tips }: BlockProps) => (
  <Labelled
    label="Seedings"
    tip={tips.schecule_add_seeding}
    action={
      <Button
        title="View/Update"
        of="Seedings"
        look="outline"
        size="small"
        onPress={() => navigateToScreen('seedingTable', { id: facts.tournament_id })}
      />
    }
  />
);

export const WinnerPoints = ({ facts: { tournament_id, category_id, winnerPoints } }: BlockProps) =>
  winnerPoints.length > 0 && (
    <Labelled
      label="Winner Points table"
      tip="What a team earns for winning its match in each round."
      action={
        <IconButton
          icon="pencil-simple"
          label="Edit points"
          size={20}
          color={Colors.light_blueGrey}
          onPress={() =>
            navigateToScreen('editpoint', { id: tournament_id, cat_id: category_id, type: 'form' })
          }
        />
      }
    >
      <Tiles columns={4}>
        {winnerPoints.map(entry => (
          <Tile key={entry._id} title={`${roundName(entry)}-${entry.points}`} />
        ))}
      </Tiles>
    </Labelled>
  );
