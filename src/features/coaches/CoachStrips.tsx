/*
 * Lays out coaches and coaching programs as strips of cards, leaving the layout to CardStrip and
 * the look to the two card components. Both strips lead to the FindCoach screen, though the one of
 * coaches can go without that link.
 */
import type { ReactNode } from 'react';

import type { CoachingProgram, CoachProfile } from '../../services/coaching';
import { opens } from '../../shell/opens';
import { CardStrip } from '../../ui/CardStrip';
import { CoachCard, coachSize } from './CoachCard';
import { ProgramCard, type ProgramCardProps } from './ProgramCard';

interface Strip {
  title?: string;
  instead?: ReactNode; // of no cards
}

interface CoachesProps extends Strip {
  coaches: readonly CoachProfile[];
  note?: string;
  hasViewAll?: boolean;
}

/**
 * The default title stands before the spread, so a title from the caller replaces it, even one
 * passed as undefined. What stands after the spread can't be replaced that way.
 */
export const Coaches = ({ coaches, hasViewAll = true, ...strip }: CoachesProps) => (
  <CardStrip
    title="Coaches"
    {...strip}
    onViewAll={hasViewAll ? opens('FindCoach') : undefined}
    items={coaches}
    idOf={({ _id }) => _id}
    card={coach => <CoachCard coach={coach} />}
    width={coachSize.width}
  />
);

interface Programs extends Strip, Pick<ProgramCardProps, 'wording'> {
  programs: readonly CoachingProgram[];
}

export const CoachingPrograms = ({ programs, wording, ...strip }: Programs) => (
  <CardStrip
    title="Coaching Programs"
    {...strip}
    onViewAll={opens('FindCoach')}
    items={programs}
    idOf={({ _id }) => _id}
    card={program => <ProgramCard program={program} wording={wording} />}
  />
);
