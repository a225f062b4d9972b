/*
 * Lists the coin transactions page by page and shows the present balance in the header. No
 * separate query asks for the balance: it is read from the first loaded row, so it is right only
 * while the service puts the latest transaction first. The same number goes to the header and to
 * the analytics profile. LoadedList draws the rows and handles the states of the paged query.
 */
import { useEffect } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { setUserProfile } from '../../platform/analytics';
import { copy } from '../../platform/clipboard';
import { clubTime } from '../../rules/clubTime';
import { shortId } from '../../rules/shortId';
import { getQuilloCoinTransaction, type CoinTransaction } from '../../services/profiles';
import { LoadedList } from '../../shell/LoadedList';
import { goBack } from '../../shell/navigate';
import { usePagedQuery } from '../../shell/pages';
import { EmptyList } from '../../ui/EmptyList';
import { EntryOutlines, EntryRow } from '../../ui/EntryRow';
import { PageTitle } from '../../ui/PageTitle';
import { Picture } from '../../ui/Picture';
import { Screen } from '../../ui/Screen';
import { Text } from '../../ui/Text';
import { Colors, Fonts, space } from '../../ui/theme';
import { formatReference } from './formatReference';

/**
 * The query and the list share this function, so both tell rows apart by the same string.
 */
const idOf = ({ id }: CoinTransaction) => String(id);

export function QuilloCoins() {
  // Pages count from 0, and the page number is the only argument of the service call.
  const history = usePagedQuery(getQuilloCoinTransaction, page => [page], { idOf, firstPage: 0 });
  // Rows of an earlier look stay when they can't be renewed, but their balance is not the present one.
  const rows = history.failure && !history.moreFailure ? undefined : history.data;
  // An empty history means 0. While loading, after a failure or when the first row has no
  // newBalance it stays undefined, and then nothing is shown or sent.
  const balance = rows?.length === 0 ? 0 : rows?.[0]?.newBalance;

  // The test is for undefined and not for falsy, so a balance of 0 still reaches the profile.
  useEffect(() => {
    if (balance !== undefined) setUserProfile({ QuilloCoins: balance });
  }, [balance]);

  // The balance keeps its width, and the title gives way.
  const isRoomy = useWindowDimensions().width >= 390 && String(balance ?? '').length <= 5;

  // On a screen 390 wide a balance of 12345 keeps the 'title' look, while 123456 has six
  // characters and switches it to 'heading'.
  return (
    <Screen
      header={
        <PageTitle look={isRoomy ? 'title' : 'heading'} lines={2}>
          All Transactions
        </PageTitle>
      }
      onBack={goBack}
      actions={balance !== undefined && <Balance coins={balance} />}
      scroll={false}
    >
      <LoadedList
        of={history}
        name="Your transactions"
        gap={0}
        idOf={idOf}
        draw={entry => <CoinTransactionRow {...entry} />}
        outline={<EntryOutlines />}
        empty={<EmptyList message="No transactions available" />}
        contentContainerStyle={styles.list}
      />
    </Screen>
  );
}

const Balance = ({ coins }: { coins: number }) => (
  <View style={styles.balance}>
    <Text look="strong" tone={Colors.active} style={styles.coins}>
      Bal: {coins}
    </Text>
    <Picture art="coin" width={18} height={18} label="coins" />
  </View>
);

function CoinTransactionRow({
  reference,
  referenceId,
  createdOn,
  txnType,
  amount = 0,
  newBalance,
}: CoinTransaction) {
  // Every other type, a missing one included, counts as spent: an amount of 50 then reads "-50".
  const isCredit = txnType === 'CREDIT';
  return (
    <EntryRow
      title={formatReference(reference)}
      about={referenceId && shortId(referenceId)}
      onCopy={referenceId ? () => copy(referenceId, 'ID copied to clipboard') : undefined}
      day={clubTime(createdOn, 'Do MMM YYYY')}
      amount={`${isCredit ? '+' : '-'}${amount}`}
      color={isCredit ? Colors.earned : Colors.spent}
      withCoin
      note={newBalance === undefined ? undefined : `Bal: ${newBalance}`}
    />
  );
}

const styles = StyleSheet.create({
  list: { paddingTop: 0 },
  balance: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  coins: { fontFamily: Fonts.bold },
});
