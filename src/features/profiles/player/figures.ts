import { sports } from '../../../rules/sports';
import type { SocialProfile } from '../../../services/profiles';
import type { Counter } from '../frame/Counters';
import type { PlayerFacts } from '../sport';
import { countOf } from '../words';

const played = ({ gamematches }: PlayerFacts) => countOf(...sports.map(({ value }) => gamematches?.[value]));

export function countersOf(id: string, profile: SocialProfile): Counter[] {
  const { followersCount, followingCount, metadata: player = {} } = profile;
  const onlyIfAny = [
    { label: 'Views', count: countOf(player.profile_views) },
    { label: 'Zelfa Rank', count: countOf(player.ranking) },
  ];
  return [
    { label: 'Matches', count: played(player) },
    { label: 'Followers', count: countOf(followersCount), list: { id, type: 'Followers' } },
    { label: 'Following', count: followingCount, list: { id, type: 'Following' } },
    ...onlyIfAny.filter(({ count }) => count > 0),
  ];
}

export function resultsOf(player: PlayerFacts) {
  const { match_results, last_ten_daya: lately = {} } = player;
  return [
    { label: 'Total\nMatches', played: played(player), won: countOf(match_results?.win) },
    {
      label: 'Last\n10 Days',
      played: countOf(...sports.map(({ value }) => lately[`${value}_matches`])),
      won: countOf(...sports.map(({ value }) => lately[`${value}_matches_win`])),
    },
  ];
}
