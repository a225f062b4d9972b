/*
 * Offers the actions for the category chosen in the tournament. A closed category replaces all
 * buttons with a notice, for the organiser too. Otherwise the organiser gets a strip with inviting
 * and adding players beside the sharing and registering that players get as well. Inviting opens
 * the contact lists, which are rendered outside that choice.
 */
import { StyleSheet, View } from 'react-native';

import { standingIn } from '../../../rules/categoryStanding';
import { navigateToScreen } from '../../../shell/navigate';
import { share } from '../../../shell/share';
import { Button } from '../../../ui/Button';
import { Buttons } from '../../../ui/Buttons';
import { Strip } from '../../../ui/Strip';
import { Text } from '../../../ui/Text';
import { Colors, Fonts, height, radius, space } from '../../../ui/theme';
import { useCategory } from '../useCategory';
import type { OfTournament } from '../useTournament';
import { ContactsLists } from './invite/ContactsLists';
import { useContacts } from './invite/useContacts';

// What can be done about the chosen category.
export function Foot({ tournament, isOrganiser }: OfTournament) {
  const { _id: id } = tournament;
  // There may be no category. Then Share remains, and Invite Player for the organiser, while Add
  // Player and Register are left out.
  const { category, choose } = useCategory(tournament);
  // Called for players too, since a hook may not depend on a condition; only the organiser's part
  // uses what it returns.
  const { contacts, isReading, open, isOpen, close } = useContacts();
  const size = isOrganiser ? 'snug' : 'full';

  // The category is chosen before leaving, because the next screen is handed only the tournament's
  // id.
  function register(categoryId: string) {
    choose(categoryId);
    navigateToScreen('DetailSummary', { id });
  }

  // Built once for both rows; only the size differs between organiser and player.
  const sharing = (
    <Button
      title="Share"
      icon="share-fat"
      look="outline"
      size={size}
      onPress={() => share('tournamentInFull', tournament)}
    />
  );
  // Without a category, or with one that isn't open, this is undefined or false, and React draws
  // nothing for either.
  const registering = category && standingIn(category) === 'open' && (
    <Button title="Register" size={size} onPress={() => register(category.category_id)} />
  );

  return (
    <>
      {category?.booking_closed ? (
        <Closed />
      ) : isOrganiser ? (
        <Strip gap={space.s}>
          <Button
            title="Invite Player"
            icon="plus"
            look="outline"
            size={size}
            disabled={isReading}
            onPress={open}
          />
          {category && (
            <Button
              title="Add Player"
              icon="plus"
              look="outline"
              size={size}
              onPress={() => navigateToScreen('AddPlayer', { id, categoryId: category.category_id })}
            />
          )}
          {sharing}
          {registering}
        </Strip>
      ) : (
        <Buttons>
          {sharing}
          {registering}
        </Buttons>
      )}
      {isOrganiser && <ContactsLists contacts={contacts} isOpen={isOpen} onClose={close} />}
    </>
  );
}

/**
 * Stands in for the whole row of buttons.
 */
const Closed = () => (
  <View style={styles.closed}>
    <Text center style={styles.words}>
      {'"Registration is now closed. Thank you for your interest!"'}
    </Text>
  </View>
);

/**
 * As high as a button, so the foot keeps its height whichever of the two it shows.
 */
const styles = StyleSheet.create({
  closed: {
    height: height.button,
    justifyContent: 'center',
    paddingHorizontal: space.s,
    borderRadius: radius.button,
    backgroundColor: Colors.deepRed,
  },
  words: { fontFamily: Fonts.semiBold, fontSize: 13, lineHeight: 17 },
});
