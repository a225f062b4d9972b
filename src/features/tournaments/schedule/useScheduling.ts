import { use, useState } from 'react';

import { answered, OUTCOME_UNKNOWN, type ApiResult, type Failed } from '../../../services/apiResult';
import {
  editDraw,
  getDraw,
  getListOfGroup,
  postSchedule,
  type GroupSize,
  type SchedulePayload,
} from '../../../services/tournamentMatches';
import { getRegistrationPlayer, getTournamentCourts } from '../../../services/tournaments';
import { useAction } from '../../../shell/act';
import { ask, confirm } from '../../../shell/ask';
import { askAgain, keyOf } from '../../../shell/keys';
import { lookUp } from '../../../shell/lookUp';
import { saveWhole } from '../../../shell/saveWhole';
import { errorToast, successToast } from '../../../shell/toast';
import { answers } from '../../../store/answers';
import { useIsHere } from '../../../ui/layers/navigation';
import { AroundBody } from '../aroundBody';
import { sayWhy } from '../sayWhy';
import { calculateRounds } from '../standings/plannedPoints';
import { teamKeys } from '../teams';
import type { Facts } from './formats';

type Answer = ApiResult<{ message: string } | GroupSize[]>;

// A draw whose answer was lost may stand all the same.
async function makeDraw(request: SchedulePayload): Promise<Answer> {
  const answer = await postSchedule(request);
  if (answer.ok || answer.code !== OUTCOME_UNKNOWN) return answer;
  const isDrawn = await lookUp(
    () => getDraw(request.category_id, request.tournament_id),
    draw => draw.length > 0,
  );
  return isDrawn ? answered({ message: 'The category is scheduled.' }) : answer;
}

const anotherRound: Failed = {
  ok: false,
  status: 409,
  code: 'ANOTHER_ROUND',
  message: 'More teams have registered, so there is another round. Please check what it is worth.',
};

// To who has gone elsewhere, where nobody would know what the question is about.
const unasked = 'Nothing is scheduled yet: the groups wait for you to confirm them.';

const agreesTo = (sizes: GroupSize[]) =>
  confirm({
    title: 'Team Confirmation',
    description: sizes.map(({ group, no_of_teams }) => `${group} will have ${no_of_teams} teams`).join('\n'),
    yes: 'Confirm',
  });

// The press on "Schedule", up to the draw or to why there is none.
export function useScheduling({ tournament_id, category_id, teams }: Facts) {
  const [confirmed, setConfirmed] = useState<string>();
  const [isTooShort, setTooShort] = useState(false);
  const [isDrawn, setDrawn] = useState(false);
  const { begin } = use(AroundBody);
  const isHere = useIsHere();

  // Group sizes are confirmed for these teams and this very request. Without that the answer is only the sizes.
  async function send(request: SchedulePayload): Promise<Answer> {
    if ('winners_points_data' in request) {
      return saveWhole(getRegistrationPlayer, [category_id, tournament_id], {
        conflict: newest =>
          calculateRounds(newest.length) > calculateRounds(teams.length) ? anotherRound : undefined,
        write: () => makeDraw(request),
      });
    }
    if (!('confirmation' in request)) return makeDraw(request);
    const asked = JSON.stringify([request, teams.map(team => team.registration_id)]);
    if (asked !== confirmed) {
      const sizes = await postSchedule(request);
      if (!sizes.ok || !Array.isArray(sizes.data)) return sizes;
      if (!isHere() || !(await agreesTo(sizes.data))) {
        if (!isHere()) errorToast(unasked);
        return sizes;
      }
      setConfirmed(asked);
    }
    return makeDraw({ ...request, confirmation: true });
  }

  // Also after a refusal: a court may have been filled, a team have gone, or another phone have made the draw.
  function lookAgain() {
    [
      keyOf(getDraw, category_id),
      keyOf(getTournamentCourts, tournament_id),
      ...teamKeys(tournament_id),
    ].forEach(askAgain);
    // From before the draw these are empty, which would now read as "all is played".
    for (const queryKey of [keyOf(editDraw, category_id), keyOf(getListOfGroup, category_id)])
      void answers.resetQueries({ queryKey });
  }

  const { run, isRunning } = useAction(send, {
    done(answer) {
      if (Array.isArray(answer)) return;
      setDrawn(true);
      successToast(answer.message);
      begin?.(); // the button is at the form's end, and the draw takes its place
      lookAgain();
    },
    failed(failure) {
      if (failure.status) lookAgain();
      if (!failure.message.includes('extend')) return sayWhy(failure);
      setTooShort(true);
      ask({
        title: 'Feasibility Error',
        description: failure.message,
        choices: [{ title: 'Ok', answer: true }],
      });
    },
  });

  // The form stays until the draw has loaded, and must not be sent again meanwhile.
  return { run, isBusy: isRunning || isDrawn, isTooShort, extended: () => setTooShort(false) };
}
