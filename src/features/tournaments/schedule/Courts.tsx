import { toggled } from '../../../rules/toggled';
import { IconButton } from '../../../ui/IconButton';
import { useLayer } from '../../../ui/layers/useLayer';
import { Text } from '../../../ui/Text';
import { Colors } from '../../../ui/theme';
import type { BlockProps } from './blockProps';
import { CourtNamesSheet } from './CourtNamesSheet';
import { chosenCourts, isOffered } from './formats';
import { Labelled } from './Labelled';
import { Tile, Tiles } from './Tiles';

export function Courts({ format, facts, tips, values, problems, change, hold }: BlockProps) {
  const names = useLayer();
  const { courts } = facts;
  const chosen = chosenCourts(format, values.court_ids, courts);
  const pencil = courts.length > 0 && (
    <IconButton
      icon="pencil-simple"
      label="Edit court names"
      size={20}
      color={Colors.light_blueGrey}
      onPress={names.open}
    />
  );
  return (
    <Labelled
      ref={field => hold('court_ids', field)}
      label="Available Courts Count"
      tip={tips.schedule_court_count}
      action={pencil}
      error={problems.court_ids}
    >
      {courts.length === 0 ? (
        <Text tone="third">This tournament has no courts.</Text>
      ) : (
        <Tiles columns={4}>
          {courts.map(court => (
            <Tile
              key={court._id}
              title={court.name}
              isChosen={chosen.includes(court._id)}
              isTaken={!isOffered(format, court)}
              onPress={() => change({ court_ids: toggled(chosen, court._id) })}
            />
          ))}
        </Tiles>
      )}
      <CourtNamesSheet
        tournamentId={facts.tournament_id}
        courts={courts}
        isOpen={names.isOpen}
        onClose={names.close}
      />
    </Labelled>
  );
}
