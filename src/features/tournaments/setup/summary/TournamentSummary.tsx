import { useEffect, useState } from 'react';

import { clubTime } from '../../../../rules/clubTime';
import { isSet } from '../../../../rules/configuration';
import { formatOf } from '../../../../rules/formats';
import type { Tournament } from '../../../../services/events';
import { getCategory, type Category } from '../../../../services/tournaments';
import { useAction } from '../../../../shell/act';
import { tell } from '../../../../shell/ask';
import { loadConfiguration } from '../../../../shell/configuration';
import { Elsewhere } from '../../../../shell/Elsewhere';
import { keyOf } from '../../../../shell/keys';
import { backTo, endWith } from '../../../../shell/navigate';
import { errorToast } from '../../../../shell/toast';
import { useAskFirst } from '../../../../shell/useAskFirst';
import { useStore, useUser } from '../../../../store/store';
import { Button } from '../../../../ui/Button';
import { Card } from '../../../../ui/Card';
import { Facts } from '../../../../ui/Facts';
import { useScreenFocus } from '../../../../ui/layers/navigation';
import { Overlay } from '../../../../ui/layers/Overlay';
import { useLayer } from '../../../../ui/layers/useLayer';
import { Screen } from '../../../../ui/Screen';
import { Section } from '../../../../ui/Section';
import { Successfull } from '../../../../ui/Successfull';
import { Text } from '../../../../ui/Text';
import { capitalised, formatName } from '../../../events';
import { feesOf } from '../../feesOf';
import { CategoryCard, CategoryList } from '../categories/CategoryList';
import { idOf } from '../categories/categoryValues';
import { useCategories } from '../categories/useCategories';
import { shortDay, type TournamentFormValues } from '../formValues';
import { payloadOf } from '../requests';
import { useSetup, type Unanswered } from '../useSetup';
import { createTournament } from './createTournament';
import { NothingToPay } from './NothingToPay';

const toForm = () => backTo('TournamentForm');

export default function TournamentSummary() {
  const form = useSetup();
  const categories = useCategories(form);
  const userId = useUser()?._id ?? '';
  const showsPayment = useStore(state => isSet(state.UserInfo.socialConfig.paymentSummaryVisibleUGT));
  const isInFront = useScreenFocus();
  const [created, setCreated] = useState<Unanswered & { tournament: Tournament }>();
  const success = useLayer();

  const {
    typed: _typed,
    addedIds: _addedIds,
    listedBefore: _listedBefore,
    unanswered,
    ...values
  } = form.values;
  const listed = categories.data ?? [];
  const wanted = { request: payloadOf(values, listed.map(idOf), userId), values, categories: listed };

  const creation = useAction(
    () => createTournament(wanted, unanswered, sent => form.change({ unanswered: sent })),
    {
      changes: [keyOf(getCategory)],
      done(tournament) {
        setCreated({ ...wanted, tournament });
        success.open();
        form.forget();
      },
      failed: ({ message }) => void tell(message),
    },
  );

  useEffect(() => void loadConfiguration(), []);
  useAskFirst(creation.isRunning, async () => false);

  function create() {
    const refusal = categories.judge();
    if (refusal) errorToast(refusal);
    else creation.run();
  }

  function view() {
    success.close();
    if (created) endWith(formatOf(created.values.tournament_format).home, { id: created.tournament._id });
  }

  if (!created && !(form.isFilled && values.refree))
    return isInFront ? <Elsewhere go={toForm} /> : <Screen />;

  const isWaiting = creation.isRunning || categories.isChanging || created !== undefined;
  return (
    <Screen
      title="Tournament Summary"
      onBack={toForm}
      foot={
        <Button
          title="Create"
          busy={creation.isRunning || categories.isChanging}
          disabled={created !== undefined}
          onPress={create}
        />
      }
    >
      <Card>
        <Facts facts={factsOf(created?.values ?? values)} />
      </Card>
      <Section title="Category">
        <CategoryList
          of={{ ...categories, data: created?.categories ?? categories.data }}
          draw={category => (
            <CategoryCard
              category={category}
              removeIcon="x"
              isWaiting={isWaiting}
              onRemove={categories.remove}
            >
              <Facts facts={figuresOf(category)} />
            </CategoryCard>
          )}
        />
        {!created && !categories.failure && categories.data?.length === 0 && (
          <Text tone="second">Please add a category</Text>
        )}
      </Section>
      {showsPayment && <NothingToPay />}
      <Overlay isOpen={success.isOpen && isInFront} label="Tournament created">
        <Successfull
          title={'Yay! Tournament \nCreated Successfully!!'}
          description="Let's wait for others to join"
          line={false}
        />
        <Button title="View Tournament Details" onPress={view} />
      </Overlay>
    </Screen>
  );
}

const factsOf = (values: TournamentFormValues) => [
  { label: 'Tournament Name:', value: capitalised(values.tournament_name) },
  { label: 'Starts At:', value: `${shortDay(values.start_date)} ${values.start_time}` },
  { label: 'Ends At:', value: `${shortDay(values.end_date)} ${values.end_time}` },
  { label: 'Match Mode:', value: capitalised(values.tournament_mode) },
  { label: 'Format:', value: formatName(values.tournament_format) },
  {
    label: 'Last Date of Registration:',
    value: clubTime(values.last_day_for_registration, 'ddd MMM DD YYYY'),
  },
];

const figuresOf = (category: Category) => [
  { label: 'Max Registration', value: String(category.max_registration ?? '') },
  { label: 'Fee', value: `₹${feesOf(category).team}` },
];
