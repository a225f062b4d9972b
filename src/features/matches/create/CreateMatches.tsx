/*
 * Collects everything a new match needs in one draft and hands it to the summary screen; nothing
 * is booked here. Each control calls a handler that logs the choice and replaces the draft through
 * the helpers that also undo what no longer fits. Clubs and levels load on their own, so the draft
 * is adjusted during render as they arrive. Continue either opens the summary or raises attempts,
 * which makes the sections show what is missing.
 */
import { useEffect, useState } from 'react';

import { getSkillLevelRatingList } from '../../../services/accounts';
import { getFacilityList, type Facility } from '../../../services/clubs';
import type { Match } from '../../../services/matches';
import { useServiceQuery } from '../../../shell/load';
import { goBack, navigateToScreen } from '../../../shell/navigate';
import { useToday } from '../../../shell/useToday';
import { useUser } from '../../../store/store';
import { Button } from '../../../ui/Button';
import { Checkbox } from '../../../ui/Checkbox';
import { Outline } from '../../../ui/Outline';
import type { Range } from '../../../ui/RangeSlider';
import { Screen } from '../../../ui/Screen';
import { radius } from '../../../ui/theme';
import { clubEvent, isTestClub, sportsOf } from '../../clubs';
import { MatchSettings, type Settings } from '../MatchSettings';
import { ClubChoice } from './ClubChoice';
import { CourtChoice, useCourts } from './CourtChoice';
import { firstDraft, withClub, withDay, withSettings, withSport } from './draft';
import { Guests } from './Guests';
import { ladderOf, rangeAfter, rangeForSport } from './levelRange';
import { SportChoice } from './SportChoice';

interface Props {
  selectedMatchMode?: Match['match_mode'];
  facilityId?: string; // chosen from the start
}

// Opened for another club, it starts afresh.
export default function CreateMatches({ selectedMatchMode = 'private', facilityId }: Props) {
  return <MatchForm key={facilityId} selectedMatchMode={selectedMatchMode} facilityId={facilityId} />;
}

function MatchForm({
  selectedMatchMode: mode,
  facilityId,
}: Props & Pick<Required<Props>, 'selectedMatchMode'>) {
  const user = useUser();
  const listed = useServiceQuery(getFacilityList, []);
  const { data: levels } = useServiceQuery(getSkillLevelRatingList, []);
  const today = useToday();
  // The initialiser runs once, so a later change of today reaches the draft only through the check
  // further down.
  const [draft, setDraft] = useState(() => firstDraft(mode, today));
  const [attempts, setAttempts] = useState(0);
  // Worked out here and not inside CourtChoice, because goOn needs the chosen cells too.
  const courts = useCourts(draft);

  const { club, sport, level } = draft;
  const isChecked = attempts > 0;
  // Stays undefined until the clubs are there; an empty array would tell ClubChoice that loading
  // is over.
  const clubs = listed.data?.filter(other => !isTestClub(other));
  const ladder = ladderOf(sport ?? '', levels ?? [], user?.skill_level_new);

  // The clubs and the levels come when they come, and a page can stay open over midnight.
  const wanted = clubs?.find(({ _id }) => _id === facilityId);
  // At most one adjustment is made per render, and each makes its own condition false, so the
  // renders come to an end. The wanted club goes before the levels because choosing it also sets
  // the sport they depend on. It is taken only while no club is chosen, so it can't override the
  // user's own pick.
  if (draft.day < today) setDraft(withDay(draft, today));
  else if (wanted && !club) setDraft(withClub(draft, wanted, mode, today));
  else if (levels && sport !== draft.levelIsFor) {
    // levelIsFor records the sport even if the range stays as it was; without it this branch would
    // run again on every render.
    setDraft({ ...draft, level: rangeForSport(level, ladder), levelIsFor: sport });
  }

  useEffect(() => {
    if (!club) return;
    clubEvent('Sport Type Clicked', club, { Sport: sportsOf(club).length > 1 ? 'Padel' : club.sport_type });
  }, [club]);

  function chooseClub(chosen: Facility) {
    clubEvent('Select Facility Clicked', chosen);
    // Tapping the chosen club again must not wipe the day, the times and the court, which withClub
    // resets.
    if (chosen._id !== club?._id) setDraft(withClub(draft, chosen, mode, today));
  }

  function chooseSport(chosen: string) {
    clubEvent('Sport Type Clicked', club, { Sport: chosen });
    // The same holds for the sport: withSport clears times and court and goes back to doubles.
    if (chosen !== sport) setDraft(withSport(draft, chosen));
  }

  function change(settings: Partial<Settings>) {
    if (settings.match_mode) clubEvent('Match Type Clicked', club, { Type: settings.match_mode });
    setDraft(withSettings(draft, settings));
  }

  function rate(range: Range) {
    clubEvent('Match Rating Clicked', club, { MinLevel: range[0], MaxLevel: range[1] });
    // The range must still be compared with the one before the move, to see whether the lower
    // thumb moved. On level 4 of 1 to 7, going from [2, 7] to [3, 7] gives [3, 6], two above the
    // creator's own.
    setDraft({ ...draft, level: rangeAfter(level, range, ladder) });
  }

  function goOn() {
    const { match_mode = mode, match_type, match_type2, guests, allowOutsider, day } = draft;
    const cells = courts.chosen?.cells;
    // No chosen court means no cells, so this one test also covers missing times. The raised count
    // marks a missing sport as well.
    if (!club || !cells) return setAttempts(attempts + 1);
    const [min_rating, max_rating] = level;
    // A public match is open to outsiders whatever the checkbox says.
    const allow_outsiders = match_mode === 'public' || allowOutsider;
    // playerIds has four entries with the creator first. Empty seats stay in as undefined, since a
    // player's position is the seat number.
    navigateToScreen('CreateMatchSummary', {
      createMatchData: {
        selection: { club, date: day, cells, added: cells, isMatch: true },
        settings: { match_mode, match_type, match_type2, min_rating, max_rating, allow_outsiders },
        playerIds: [user?._id, ...[1, 2, 3].map(at => guests[at]?._id)],
      },
    });
  }

  return (
    <Screen title="Create Match" onBack={goBack} foot={<Button title="Continue" onPress={goOn} />}>
      <ClubChoice clubs={{ ...listed, data: clubs }} club={club} attempts={attempts} onChoose={chooseClub} />
      <SportChoice club={club} sport={sport} isChecked={isChecked} onChoose={chooseSport} />
      {club && (
        <CourtChoice club={club} draft={draft} courts={courts} attempts={attempts} onChange={setDraft} />
      )}
      {!club && facilityId !== undefined && listed.isLoading && <Outline height={440} round={radius.card} />}
      <MatchSettings settings={draft} onChange={change} level={level} onLevel={rate} sport={sport ?? ''} />
      <Guests draft={draft} creator={user ?? undefined} onChange={setDraft} />
      <Checkbox
        label="If no matches are found, we will share outside rating range."
        isTicked={draft.allowOutsider}
        onChange={allowOutsider => setDraft({ ...draft, allowOutsider })}
      />
    </Screen>
  );
}
