import { useState } from 'react';

import { hasNotEnded, isUsable } from '../../rules/plans';
import { getUserIMembershipByFacility, getUserPackageByFacility } from '../../services/plans';
import { usePrice, type Loading } from '../../shell/load';
import { useCoins } from './useCoins';

type At = Parameters<typeof getUserPackageByFacility>[0];

async function usablePasses(at: At) {
  const answer = await getUserPackageByFacility(at);
  return answer.ok ? { ...answer, data: answer.data.filter(pass => isUsable(pass)) } : answer;
}

async function usableMemberships(at: At) {
  const answer = await getUserIMembershipByFacility(at);
  return answer.ok ? { ...answer, data: answer.data.filter(membership => hasNotEnded(membership)) } : answer;
}

// What a player has to pay with at a club, beside cash. The price hangs on the plans, so they are asked for like one.
export function useMeans(userId: string, facilityId: string) {
  const passes = usePrice(usablePasses, [{ userId, facilityId }]);
  const memberships = usePrice(usableMemberships, [{ userId, facilityId }]);
  const coins = useCoins(userId);
  const knownPasses = useLastSettled(passes);
  const knownMemberships = useLastSettled(memberships);

  const failed = [
    { name: 'hourly passes', ...passes },
    { name: 'memberships', ...memberships },
    { name: 'coins', ...coins },
  ].filter(({ data, failure }) => failure && data === undefined);

  return {
    passes: knownPasses ?? [],
    membership: knownMemberships?.[0],
    coins: coins.data ?? 0,
    arePlansAsked: passes.isLoading || memberships.isLoading,
    arePlansUnknown: !knownPasses || !knownMemberships,
    areCoinsUnknown: coins.isLoading,
    notLoaded: failed.map(({ name }) => name),
    loadAgain: () => failed.forEach(({ refresh }) => refresh()),
  };
}

// While a list is asked for again the options stay as they stand. One that has never come is empty once it has failed.
function useLastSettled<Row>({ data, failure }: Loading<Row[]>) {
  const [last, setLast] = useState(data);
  if (data && data !== last) setLast(data);
  if (failure && !last) setLast([]);
  return last;
}
