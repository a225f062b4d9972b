import { useEffect, type ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';

import { formatOf } from '../../../rules/formats';
import { venueOf } from '../../../rules/venueOf';
import type { Tournament } from '../../../services/events';
import { getTournamentCourts } from '../../../services/tournaments';
import { useTooltips } from '../../../shell/configuration';
import { useForm } from '../../../shell/form';
import { useServiceQuery } from '../../../shell/load';
import { Loaded } from '../../../shell/Loaded';
import { errorToast } from '../../../shell/toast';
import { useStore } from '../../../store/store';
import { Button } from '../../../ui/Button';
import { FieldsWait } from '../../../ui/FieldFrame';
import { Outline } from '../../../ui/Outline';
import { Outlines } from '../../../ui/Outlines';
import { Text } from '../../../ui/Text';
import { height, radius, space } from '../../../ui/theme';
import { useNow } from '../../../ui/useNow';
import { usePlannedPoints } from '../standings/plannedPoints';
import { useTeams } from '../teams';
import type { TournamentCategory } from '../useCategory';
import type { BlockProps } from './blockProps';
import { Courts } from './Courts';
import { formats, problemsWith, requestOf, type Block, type Facts } from './formats';
import { formDraft } from './keptEntries';
import { LaterEnd } from './LaterEnd';
import { Frequency, PointFormat } from './league';
import { Groups, Meetings, PointsPerMatch } from './numbers';
import { faultOf, startFrom, valuesOf } from './scheduleValues';
import { Teams } from './Teams';
import { CourtHours, LeagueHours, SlotDuration, TournamentWindow } from './times';
import { useScheduling } from './useScheduling';
import { Seedings, WinnerPoints } from './ways';

interface Props {
  tournament: Tournament;
  category: TournamentCategory;
}

// Where the organiser has a category drawn. It stands in the place of that draw, in what scrolls around it.
export function ScheduleForm({ category: { category_id }, ...props }: Props) {
  const teams = useTeams(props.tournament._id, category_id);
  const courts = useServiceQuery(getTournamentCourts, [props.tournament._id]);
  return (
    <View style={styles.form}>
      <Text role="heading" look="heading">
        Schedule
      </Text>
      {teams.data && courts.data ? (
        <Fields
          key={category_id}
          {...props}
          category_id={category_id}
          teams={teams.data}
          courts={courts.data}
        />
      ) : (
        <Loaded<unknown>
          of={teams.data ? courts : teams}
          name={teams.data ? 'The courts' : 'The teams'}
          outline={outline}
        >
          {() => null}
        </Loaded>
      )}
    </View>
  );
}

const blocks: Record<Block, ComponentType<BlockProps>> = {
  teams: Teams,
  slot: SlotDuration,
  courts: Courts,
  window: TournamentWindow,
  courtHours: CourtHours,
  seedings: Seedings,
  points: PointsPerMatch,
  winnerPoints: WinnerPoints,
  pointFormat: PointFormat,
  meetings: Meetings,
  frequency: Frequency,
  leagueHours: LeagueHours,
  groups: Groups,
};

type FieldsProps = Omit<Props, 'category'> & Pick<Facts, 'category_id' | 'teams' | 'courts'>;

function Fields({ tournament, ...loaded }: FieldsProps) {
  const tips = useTooltips();
  const mayExtend = useStore(state => Boolean(state.UserInfo.socialConfig.showEndDateFeasibility));
  const format = formats[formatOf(tournament.tournament_formate).value];
  const facts: Facts = {
    ...loaded,
    tournament_id: tournament._id,
    venue_id: venueOf(tournament)?._id,
    winnerPoints: usePlannedPoints(loaded.category_id, loaded.teams.length),
  };
  const form = useForm({
    start: valuesOf(tournament),
    problemsWith: values => problemsWith(format, values, facts),
    draft: formDraft(loaded.category_id),
  });

  const start = startFrom(useNow(), form.values, {
    isChosen: form.changes.start_time !== undefined,
    isLeague: format.blocks.includes('frequency'),
  });

  // The tournament's own window can be wrong, or have moved under what was entered earlier.
  const { words: fault, emptied } = faultOf({ ...form.values, ...start }) ?? {};
  useEffect(() => void (fault && errorToast(fault)), [fault]);

  const values = { ...form.values, ...start, ...emptied };
  const scheduling = useScheduling(facts);
  const block: BlockProps = { ...form, values, format, facts, tips };

  function schedule() {
    const problem = form.judge();
    if (problem) errorToast(problem);
    else scheduling.run(requestOf(format, values, facts));
  }

  return (
    <FieldsWait value={scheduling.isBusy}>
      {format.blocks.map(name => {
        const Drawn = blocks[name];
        return <Drawn key={name} {...block} />;
      })}
      {scheduling.isTooShort && mayExtend && <LaterEnd {...block} onMoved={scheduling.extended} />}
      <Button title="Schedule" busy={scheduling.isBusy} onPress={schedule} />
    </FieldsWait>
  );
}

const styles = StyleSheet.create({ form: { gap: space.l }, field: { gap: space.m, paddingTop: space.xs } });

const outline = (
  <Outlines count={5}>
    <View style={styles.field}>
      <Outline width="40%" />
      <Outline height={height.button} round={radius.field} />
    </View>
  </Outlines>
);
