import { useEffect, useState, type ReactNode } from 'react';
import { useWindowDimensions } from 'react-native';

import { facilityMatches } from '../../services/clubs';
import { getCoachFilter, getCoachProgramFilter } from '../../services/coaching';
import { useIsHtmlSettled } from '../../shell/HtmlText';
import { useServiceQuery } from '../../shell/load';
import { CardStripOutline } from '../../ui/CardStrip';
import { Coaches, CoachingPrograms } from '../coaches';
import { MatchStrip, OpenMatches } from '../matches';
import { ClubPlans, useClubPlans } from '../plans';

interface Props {
  clubId: string;
  children: ReactNode; // the rest of the page
}

const patience = 3000; // one silent service must not keep the club's phone number away

// What goes on at a club. Nobody knows beforehand which strips it has: all come at once, and the rest of the page with them.
export function ClubLife({ clubId, children }: Props) {
  const { width } = useWindowDimensions();
  const at = { facility: clubId };
  const plans = useClubPlans(clubId);
  const matches = useServiceQuery(facilityMatches, [clubId]);
  const programs = useServiceQuery(getCoachProgramFilter, [at]);
  const coaches = useServiceQuery(getCoachFilter, [at]);
  const isAboutDrawn = useIsHtmlSettled();
  const isKnown = isAboutDrawn && [plans, matches, programs, coaches].every(({ isLoading }) => !isLoading);

  const [isShown, setShown] = useState(isKnown);
  if (isKnown && !isShown) setShown(true);
  useEffect(() => {
    const timer = setTimeout(() => setShown(true), patience);
    return () => clearTimeout(timer);
  }, []);

  if (!isShown) {
    return (
      <>
        <CardStripOutline width={width / 3} height={100} />
        <CardStripOutline height={220} />
      </>
    );
  }
  return (
    <>
      <ClubPlans {...plans} />
      <MatchStrip title="Public Matches" matches={matches.data?.public ?? []} />
      <OpenMatches matches={matches.data?.openplay ?? []} />
      <CoachingPrograms programs={programs.data ?? []} />
      <Coaches coaches={coaches.data ?? []} />
      {children}
    </>
  );
}
