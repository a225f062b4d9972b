import { useState } from 'react';

import type { Routes } from '../../../../navigation/routes';
import { setsOf } from '../../../../rules/sets';
import type { SetScore } from '../../../../services/matches';
import {
  getCroatiaMatchCard,
  getUpdateScore,
  updateScoreCardCrotia,
  type CroatiaMatchCard,
} from '../../../../services/tournamentMatches';
import { useServiceQuery } from '../../../../shell/load';
import { Loaded } from '../../../../shell/Loaded';
import { goBack } from '../../../../shell/navigate';
import { saveWhole } from '../../../../shell/saveWhole';
import { successToast } from '../../../../shell/toast';
import { Card } from '../../../../ui/Card';
import { Outlines } from '../../../../ui/Outlines';
import { Screen } from '../../../../ui/Screen';
import { Section } from '../../../../ui/Section';
import { space } from '../../../../ui/theme';
import { scoreOf } from '../../../matches';
import { EditButton } from '../../SquareButton';
import { TournamentPage } from '../../TournamentPage';
import { useUnsaved } from '../../unsaved';
import type { OfTournament } from '../../useTournament';
import { gamesIn, takesMoreSets } from '../scoreSheet';
import { croatiaTeamsOf } from '../teams';
import { AddSet, TeamsBoard } from '../TeamsBoard';
import { useScoreEntry } from '../useScoreEntry';
import { CancelOrUpdate } from './CancelOrUpdate';
import { MatchPoints } from './MatchPoints';
import { croatiaScore, outcomeOf, type Outcome } from './outcome';
import { OutcomeChoices } from './OutcomeChoices';

const title = 'Update Score & Points';

// One match of a croatia league: how it ended, its sets and its points.
export default function UpdatePoints({ id, match_id }: Routes['updatePoints']) {
  return <TournamentPage key={match_id} id={match_id && id} title={title} Page={Page} more={match_id} />;
}

function Page({ tournament, isOrganiser, more: matchId = '' }: OfTournament & { more?: string }) {
  const loading = useServiceQuery(getCroatiaMatchCard, [matchId]);
  const { data: match, refresh } = loading;
  if (match)
    return (
      <Match tournamentId={tournament._id} match={match} isOrganiser={isOrganiser} onRefresh={refresh} />
    );
  return (
    <Screen title={title} onBack={goBack}>
      <Loaded of={loading} name="The match" outline={<Outlines />}>
        {() => null}
      </Loaded>
    </Screen>
  );
}

interface Props {
  tournamentId: string;
  match: CroatiaMatchCard;
  isOrganiser: boolean;
  onRefresh: () => Promise<unknown>;
}

function Match({ tournamentId, match, isOrganiser, onRefresh }: Props) {
  // The choices lie over the record until they go out with a score, or are given up.
  const [chosen, setChosen] = useState<Partial<Outcome>>();
  const outcome = { ...outcomeOf(match), ...chosen };
  const dropChoices = () => setChosen(undefined);

  const send = (sets: SetScore[], begunOver?: SetScore[]) =>
    saveWhole(getCroatiaMatchCard, [match._id], {
      seen: { ...match, match_score: begunOver ?? [] },
      conflict(newest, seen) {
        const score = gamesIn(newest.match_score);
        const isKnown = ['', gamesIn(seen?.match_score), gamesIn(sets)].includes(score);
        if (isKnown || !begunOver) return undefined;
        return { description: `The score ${score} has been entered meanwhile. Replace it?`, yes: 'Replace' };
      },
      edit(newest) {
        const score = begunOver ? sets : setsOf(newest.match_score);
        return {
          ...newest,
          walkover_status: undefined,
          ...croatiaScore({ ...outcomeOf(newest), ...chosen }, score),
        };
      },
      write: edited => updateScoreCardCrotia(match._id, croatiaScore(outcomeOf(edited), edited.match_score)),
    });

  const teams = croatiaTeamsOf(match);
  const entry = useScoreEntry({
    tournamentId,
    match,
    teams,
    question: 'Are you sure ,want to update?',
    send,
    onSaved() {
      dropChoices();
      successToast('Updated');
    },
  });
  const { isOpen, isSaving } = entry;
  const toScore = useServiceQuery(getUpdateScore, [tournamentId], { when: !isOrganiser });
  const mayScore = isOrganiser || toScore.data?.some(({ _id }) => _id === match._id);
  useUnsaved(chosen !== undefined && !isSaving, dropChoices);

  return (
    <Screen
      title={title}
      onBack={goBack}
      onRefresh={onRefresh}
      foot={
        chosen &&
        !isOpen && <CancelOrUpdate isSaving={isSaving} onCancel={dropChoices} onUpdate={entry.save} />
      }
    >
      <OutcomeChoices
        outcome={outcome}
        onChange={choice => !isSaving && setChosen({ ...chosen, ...choice })}
      />
      <Section
        title="Scores"
        action={
          mayScore && (
            <EditButton
              of="scores"
              session={{ isEditing: isOpen, isSaving }}
              onEdit={entry.open}
              onSave={entry.save}
            />
          )
        }
      >
        <Card style={takesMoreSets(match.match_score) && { paddingBottom: space.xl }}>
          <TeamsBoard teams={teams} sets={scoreOf(match)} entry={isOpen ? entry : undefined} />
          {isOpen && takesMoreSets(match.match_score) && <AddSet onPress={entry.addSet} />}
        </Card>
        {isOpen && (
          <CancelOrUpdate of="scores" isSaving={isSaving} onCancel={entry.drop} onUpdate={entry.save} />
        )}
      </Section>
      <MatchPoints match={match} isOrganiser={isOrganiser} />
    </Screen>
  );
}
