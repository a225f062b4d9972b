import { facilityMatches } from '../../services/clubs';
import { getCoachFilter, getCoachProgramFilter } from '../../services/coaching';
import { useServiceQuery } from '../../shell/load';
import { Coaches, CoachingPrograms } from '../coaches';
import { MatchStrip } from '../matches';

// What goes on at a club. What is empty or did not load is left out.
export function ClubLife({ clubId }: { clubId: string }) {
  const at = { facility: clubId };
  const { data: matches } = useServiceQuery(facilityMatches, [clubId]);
  const { data: programs = [] } = useServiceQuery(getCoachProgramFilter, [at]);
  const { data: coaches = [] } = useServiceQuery(getCoachFilter, [at]);
  return (
    <>
      <MatchStrip title="Public Matches" matches={matches?.public ?? []} />
      <MatchStrip title="Open Matches" showButton matches={matches?.openplay ?? []} />
      <CoachingPrograms programs={programs} />
      <Coaches coaches={coaches} />
    </>
  );
}
