import type { CoachingProgram, CoachProfile } from '../../services/coaching';
import { opens } from '../../shell/opens';
import { CardStrip } from '../../ui/CardStrip';
import { CoachCard } from './CoachCard';
import { ProgramCard } from './ProgramCard';

export const Coaches = ({ coaches }: { coaches: readonly CoachProfile[] }) => (
  <CardStrip
    title="Coaches"
    onViewAll={opens('FindCoach')}
    items={coaches}
    idOf={({ _id }) => _id}
    card={coach => <CoachCard coach={coach} />}
    width={160}
  />
);

export const CoachingPrograms = ({ programs }: { programs: readonly CoachingProgram[] }) => (
  <CardStrip
    title="Coaching Programs"
    onViewAll={opens('FindCoach')}
    items={programs}
    idOf={({ _id }) => _id}
    card={program => <ProgramCard program={program} />}
  />
);
