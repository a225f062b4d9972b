import { TeamTiles } from '../TeamTiles';
import type { BlockProps } from './blockProps';
import { Labelled } from './Labelled';

export const Teams = ({ facts: { tournament_id, teams }, tips }: BlockProps) => (
  <Labelled label={`List of Teams / Players(${teams.length})`} tip={tips.schedule_listofPlayer}>
    <TeamTiles tournamentId={tournament_id} teams={teams} />
  </Labelled>
);
