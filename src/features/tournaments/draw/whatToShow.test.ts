/*
 * Checks what the draw tab shows for combinations of answer, format, role and publication. The
 * first table covers answers without a draw, where the format must make no difference; the second
 * covers drawn ones, where format, role and publication decide. Both compare plain strings, which
 * shown makes from the result.
 */
import type { Failed } from '../../../services/apiResult';
import { whatToShow } from './whatToShow';

const failed = (message: string): Failed => ({ ok: false, code: '', message });
/**
 * One level is enough to count as drawn, even with no slots in it, because only the number of
 * levels is looked at.
 */
const matches = [{ Level1: [] }];

/**
 * Data and failure can stand together: an earlier answer is kept when a later request fails.
 */
const draws = {
  'on its way': {},
  lost: { failure: failed('No connection') },
  refused: { failure: failed('You are not the organizer of this tournament') },
  empty: { data: [] },
  'empty, then lost': { data: [], failure: failed('No connection') },
  drawn: { data: matches },
  'drawn, then lost': { data: matches, failure: failed('No connection') },
};

const notScheduled = 'Draw is not scheduled for this category';

/**
 * A notice is reduced to its words and the rest to its kind, so 'table' in a case means the table
 * itself and a sentence means a notice.
 */
function shown(facts: Parameters<typeof whatToShow>[0]) {
  const what = whatToShow(facts);
  return what.is === 'notice' ? what.words : what.is;
}

// An empty draw offers the organiser the form, but not once a later request has failed: the
// emptiness may be out of date.
test.each([
  ['on its way', 'loading', 'loading'],
  ['lost', 'failed', 'failed'],
  ['refused', notScheduled, notScheduled],
  ['empty', 'form', notScheduled],
  ['empty, then lost', 'failed', 'failed'],
] as const)('a draw that is %s, in every format: organiser %s, player %s', (state, organiser, player) => {
  for (const format of ['knockout', 'NRT', 'round robin', 'league', 'group+ko'] as const) {
    // Published and with the table asked for, so that neither can override a state without a draw.
    const facts = { format, draw: draws[state], isPublished: true, wantsTable: true };
    expect(shown({ ...facts, isOrganiser: true })).toBe(organiser);
    expect(shown({ ...facts, isOrganiser: false })).toBe(player);
  }
});

test.each([
  ['knockout', 'bracket', 'table', 'Draw Not Published Yet'],
  ['NRT', 'bracket', 'table', 'Draw Not Published Yet'],
  ['round robin', 'table', 'table', 'Table Not Published Yet'],
  ['league', 'table', 'table', 'Table Not Published Yet'],
  ['group+ko', 'groups', 'groups', 'groups'],
] as const)('a drawn %s: %s, on request %s, unpublished %s', (format, usual, onRequest, unpublished) => {
  for (const draw of [draws.drawn, draws['drawn, then lost']]) {
    const organiser = { format, draw, isOrganiser: true, isPublished: false };
    // The player's request for the table is set on purpose: it must change nothing, and a
    // published knockout still shows its bracket.
    const player = { format, draw, isOrganiser: false, wantsTable: true };
    expect(shown(organiser)).toBe(usual);
    expect(shown({ ...organiser, wantsTable: true })).toBe(onRequest);
    expect(shown({ ...player, isPublished: false })).toBe(unpublished);
    expect(shown({ ...player, isPublished: true })).toBe(usual);
  }
});
