import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { clubTime, DATE_FORMAT, getNextMin } from '../../../../rules/clubTime';
import { useAction } from '../../../../shell/act';
import { tell } from '../../../../shell/ask';
import { navigateToScreen } from '../../../../shell/navigate';
import { useToday } from '../../../../shell/useToday';
import { Calendar } from '../../../../ui/Calendar';
import { Card } from '../../../../ui/Card';
import { Icon } from '../../../../ui/Icon';
import { IconButton } from '../../../../ui/IconButton';
import { IntoView } from '../../../../ui/IntoView';
import { Sheet } from '../../../../ui/layers/Sheet';
import { useLayer } from '../../../../ui/layers/useLayer';
import { Spinner } from '../../../../ui/Spinner';
import { Text } from '../../../../ui/Text';
import { Colors, space } from '../../../../ui/theme';
import { tournamentKey, type OfTournament } from '../../useTournament';
import { changeTournament } from '../changeTournament';
import { useIsShown } from './useIsShown';

const lastDate = 'Last Date for Registration';

// Until when one can register, which the organiser can move, and who has.
export function Registration(home: OfTournament) {
  const { _id: id, start_date, last_day_for_registration } = home.tournament;
  const showsPlayers = useIsShown('hide_registration', home) || home.isOrganiser;
  const calendar = useLayer();
  const today = useToday();
  const [newDay, setNewDay] = useState<string>();
  const { run, isRunning } = useAction(changeTournament, {
    changes: [tournamentKey(id)],
    done() {
      setNewDay(undefined);
      tell('updated sucessfully', 'Sucess');
    },
    failed: ({ message }) => void tell(message, 'Error'),
  });

  return (
    <>
      <View style={styles.boxes}>
        <Card style={styles.box}>
          <View style={[styles.row, styles.signs]}>
            <Icon name="clock" size={20} color={Colors.light_blueGrey} />
            {home.isOrganiser && (
              <IconButton
                icon="pencil-simple"
                label="Edit last date"
                size={20}
                disabled={isRunning}
                onPress={calendar.open}
              />
            )}
          </View>
          <Text look="strong">
            {clubTime(last_day_for_registration, 'DD MMM hh:mma').toUpperCase() || '-'}
          </Text>
          <Text look="note" tone="second">
            {lastDate}
          </Text>
        </Card>
        {showsPlayers && <RegisterUsers onPress={() => navigateToScreen('registeredUser', { id })} />}
      </View>
      {newDay && (
        <View style={[styles.row, styles.newDay]}>
          <IntoView height={24} />
          <Text tone={Colors.beginner}>
            New Last date Will be {newDay} at {getNextMin(clubTime(start_date, 'HH:mm'), -1)}
          </Text>
          {isRunning ? (
            <Spinner color={Colors.beginner} />
          ) : (
            <IconButton
              icon="check-circle"
              label="Confirm last date"
              filled
              color={Colors.beginner}
              onPress={() => run(id, { last_day_for_registration: newDay })}
            />
          )}
        </View>
      )}
      <Sheet isOpen={calendar.isOpen} onClose={calendar.close} title={lastDate} scroll={false}>
        <Calendar
          date={newDay ?? today}
          latest={clubTime(start_date, DATE_FORMAT) || undefined}
          onConfirm={day => {
            calendar.close();
            setNewDay(day);
          }}
        />
      </Sheet>
    </>
  );
}

const RegisterUsers = ({ onPress }: { onPress: () => void }) => (
  <Card onPress={onPress} style={styles.box}>
    <View style={styles.signs}>
      <Icon name="users-three" size={20} color={Colors.light_blueGrey} />
    </View>
    <Text look="strong">Register Users</Text>
    <View style={[styles.row, styles.link]}>
      <Text look="note" tone={Colors.active}>
        View All
      </Text>
      <Icon name="arrow-right" size={14} color={Colors.active} />
    </View>
  </Card>
);

const styles = StyleSheet.create({
  boxes: { flexDirection: 'row', gap: space.m },
  box: { flex: 1 },
  row: { flexDirection: 'row', alignItems: 'center' },
  signs: { justifyContent: 'space-between', marginBottom: space.s },
  newDay: { justifyContent: 'space-between' },
  link: { gap: space.xs },
});
