import type { View } from 'react-native';

import type { Match } from '../../services/matches';
import { share } from '../../shell/share';
import { errorToast } from '../../shell/toast';
import { afterDrawing } from '../../ui/afterDrawing';
import { shared } from '../../ui/shared';
import { isOver } from './matchView';

// A match that is over goes out as its result, with a picture of its card; any other as an invitation.
export function shareMatch(match: Match, card: View | null, result: 'result' | 'resultInFull' = 'result') {
  if (!isOver(match, Date.now()) && !match.match_score_approved) return share('match', match);
  if (!match.match_score_approved) return errorToast('Can share only approved matches');
  share(result, match, card ? pictureOf(card) : undefined);
}

export type CardWording = 'eventMatch' | 'matchOfProfile';

// At an event and on a profile it goes out as its card, whatever its state.
export const shareCard = (wording: CardWording, match: Match, card: View | null) =>
  share(wording, match, card ? pictureOf(card) : undefined);

// While a picture is taken nobody is "You": others will look at it.
export const isPictured = shared(false);

async function pictureOf(card: View) {
  try {
    const { captureView } = await import('../../platform/capture');
    isPictured.set(true);
    await afterDrawing();
    return await captureView(card);
  } catch (error) {
    console.error('The card of a match has no picture', error);
  } finally {
    isPictured.set(false);
  }
}
