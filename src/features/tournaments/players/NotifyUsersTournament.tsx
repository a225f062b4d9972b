import { useEffect, useState } from 'react';

import { noReason, OUTCOME_UNKNOWN } from '../../../services/apiResult';
import { sendNotificationsEvent } from '../../../services/tournamentMatches';
import { tell } from '../../../shell/ask';
import { useForm } from '../../../shell/form';
import { goBack } from '../../../shell/navigate';
import { errorToast } from '../../../shell/toast';
import { Button } from '../../../ui/Button';
import { Buttons } from '../../../ui/Buttons';
import { EmptyList } from '../../../ui/EmptyList';
import { FieldsWait } from '../../../ui/FieldFrame';
import { useScreenFocus } from '../../../ui/layers/navigation';
import { Screen } from '../../../ui/Screen';
import { Scrolling } from '../../../ui/Scrolling';
import { scrollsByKeys } from '../../../ui/scrollsByKeys';
import { showToast } from '../../../ui/toasts';
import { ByCategory } from '../ByCategory';
import { TabPage } from '../TabPage';
import { useTeams } from '../teams';
import { TournamentPage } from '../TournamentPage';
import { useCategory } from '../useCategory';
import { useLastingAction } from '../useLastingAction';
import { useIsOwner, type OfTournament } from '../useTournament';
import { blankMessage, MessageFields, problemsWith, type Attachment } from './MessageFields';
import { Recipients, useTicks } from './Recipients';

const title = 'Notify Users';

export default function NotifyUsersTournament({ id }: { id?: string }) {
  return <TournamentPage id={id} title={title} Page={Page} />;
}

function Page({ tournament, isOrganiser }: OfTournament) {
  const { category } = useCategory(tournament);
  const mayNotify = useIsOwner(tournament) || isOrganiser;
  if (mayNotify && category) return <Message tournament={tournament} categoryId={category.category_id} />;
  return (
    <Screen title={title} onBack={goBack}>
      <EmptyList message={mayNotify ? 'No Data Found' : 'Only organizer can notify players'} />
    </Screen>
  );
}

function Message({ tournament, categoryId }: Pick<OfTournament, 'tournament'> & { categoryId: string }) {
  const teams = useTeams(tournament._id, categoryId);
  const ticks = useTicks(categoryId, teams.data);
  const name = `message ${tournament._id}`;
  const form = useForm({ start: blankMessage, problemsWith, draft: name });
  const [attachment, attach] = useState<Attachment>();
  const [isSent, setSent] = useState(false);

  const { type, ...words } = form.values;
  const request = { attachment, ...words, category_id: categoryId, type, registration_ids: ticks.ids };
  const sending = useLastingAction(name, () => sendNotificationsEvent(request), {
    done(message) {
      setSent(true);
      form.forget();
      showToast({ type: 'success', text1: 'Quillo', text2: message, time: 4000 });
    },
    // Nothing tells afterwards whether it went out, and the players should not get it twice by a slip.
    failed: ({ code, message }) =>
      code === OUTCOME_UNKNOWN
        ? void tell(
            'Your message may have gone out. Ask a player before you send it again.',
            'No answer came',
          )
        : errorToast(`Error ${message === noReason ? 'An unknown error occurred' : message}`),
  });
  const isBusy = sending.isRunning || isSent;

  // A slow answer may find the organiser elsewhere: no other page is closed in the place of this one.
  const isInFront = useScreenFocus();
  useEffect(() => {
    if (isSent && isInFront) goBack();
  }, [isSent, isInFront]);

  function cancel() {
    form.forget();
    goBack();
  }

  function send() {
    const problem = form.judge() ?? (teams.data?.length ? undefined : "User list can't be empty");
    if (problem) return errorToast(problem);
    sending.run();
  }

  return (
    <Screen
      title={title}
      scroll={false}
      onBack={goBack}
      foot={
        <Buttons>
          <Button title="Cancel" look="outline" disabled={isBusy} onPress={cancel} />
          <Button title="Send" busy={isBusy} onPress={send} />
        </Buttons>
      }
    >
      <FieldsWait value={isBusy}>
        <Scrolling {...scrollsByKeys} onRefresh={teams.refresh}>
          <ByCategory tournament={tournament}>
            {() => (
              <TabPage>
                <MessageFields {...form} attachment={attachment} onAttach={attach} />
                <Recipients teams={teams} ticks={ticks} />
              </TabPage>
            )}
          </ByCategory>
        </Scrolling>
      </FieldsWait>
    </Screen>
  );
}
