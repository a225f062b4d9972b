import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { updateTournament } from '../../../services/tournaments';
import { useAction } from '../../../shell/act';
import { tell } from '../../../shell/ask';
import { errorToast } from '../../../shell/toast';
import { useToday } from '../../../shell/useToday';
import { Button } from '../../../ui/Button';
import { DateField } from '../../../ui/DateField';
import { space } from '../../../ui/theme';
import { tournamentKey } from '../useTournament';
import type { BlockProps } from './blockProps';
import { faultOf, firstPossibleEnd } from './scheduleValues';

// For matches that don't fit: moves the end of the tournament, and with it the end of the form's window.
export function LaterEnd({ facts, tips, values, change, onMoved }: BlockProps & { onMoved: () => void }) {
  const [end_date, setEnd] = useState<string>();
  const today = useToday();

  const move = useAction(updateTournament, {
    changes: [tournamentKey(facts.tournament_id)],
    done() {
      change({ end_date });
      onMoved();
      tell('End date updated', 'Sucess');
    },
  });

  function update() {
    if (!end_date) return errorToast('Select feasible end date');
    const fault = faultOf({ ...values, end_date });
    if (fault) errorToast(fault.words);
    else move.run(facts.tournament_id, { end_date });
  }

  return (
    <View style={styles.row}>
      <View style={styles.date}>
        <DateField
          label="End Date"
          tip={tips.schedule_enddate}
          placeholder="Select end date"
          value={end_date}
          text={end_date}
          earliest={firstPossibleEnd(values, today)}
          disabled={move.isRunning}
          onChange={setEnd}
        />
      </View>
      <View style={styles.button}>
        <Button title="Update" look="outline" busy={move.isRunning} onPress={update} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: space.m },
  date: { flex: 2 },
  button: { flex: 1 },
});
