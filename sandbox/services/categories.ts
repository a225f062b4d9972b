// An organiser makes categories first, and ties them to a tournament afterwards.
import { z } from 'zod';

import { closeChat } from '../categoryChats.ts';
import { indiaInstant } from '../clock.ts';
import { categoryWith, ownCategory } from '../draws/rights.ts';
import { gstIn, paise } from '../entryPrices.ts';
import { operation, refuse } from '../operation.ts';
import { categories, dated, entriesOf, isSingle, years, type KeptCategory } from '../tournaments.ts';
import { frontEnd } from './configuration.ts';

export const day = z.iso.date();
export const time = z.string().regex(/^([01]\d|2[0-3]):[0-5]\d$/);
/**
 * A field that is left out and one sent as an empty string both end up as an empty string, so
 * later code has one case for "not set".
 */
const orEmpty = (given: z.ZodType<string>) => given.or(z.literal('')).default('');

const category = z.object({
  category_name: z.array(z.string().min(1)).max(3).default([]),
  ui_name_for_tournament: z.string().default(''),
  above: orEmpty(z.string().regex(/^Above \d+$/)),
  under: orEmpty(z.string().regex(/^Under \d+$/)),
  rating: z.array(z.string()),
  registration_fee: z.object({ per_person: z.number().min(0), per_team: z.number().min(0) }),
  include_gst: z.boolean(),
  max_registration: z.number().int().min(1),
  start_date: orEmpty(day),
  start_time: orEmpty(time),
  end_date: orEmpty(day),
  end_time: orEmpty(time),
});

/**
 * Only these words say something about gender. For a category named with none of them, keptOf
 * stores an empty gender_filter.
 */
const genders: Record<string, string> = { Mens: 'Male', Boys: 'Male', Womens: 'Female', Girls: 'Female' };

/**
 * Without a date there is no instant, even when a time is given. A date without a time means
 * midnight in India.
 */
const instant = (date: string, at: string) =>
  date ? indiaInstant(date, at || '00:00').toISOString() : undefined;

/**
 * Turns a request into what is stored, for creating and changing alike. It refuses before anything
 * is written, since both callers store only its result.
 */
function keptOf({ start_time, end_time, ...asked }: z.infer<typeof category>) {
  const { per_person, per_team } = asked.registration_fee;
  const { max_entry_fee, max_registration } = frontEnd;
  if (per_team > max_entry_fee) refuse(400, `The fee can be ${max_entry_fee} at most.`);
  if (asked.max_registration > max_registration) refuse(400, `A category takes ${max_registration} at most.`);
  if (years(asked.above) > years(asked.under)) refuse(400, 'No age is within these limits.');
  // Tax is taken out of the fee, not put on top. Reckoned in paise: if gstIn finds 1800 in a fee
  // of 118, which is 11800 paise, the stored fee is 100 and the tax 18. Without include_gst the
  // tax is 0 and the fee stays whole.
  const gst = (fee: number) => (asked.include_gst ? gstIn(paise(fee)) : 0);
  const net = (fee: number) => (paise(fee) - gst(fee)) / 100;
  return {
    ...asked,
    registration_fee: { per_person: net(per_person), per_team: net(per_team) },
    registration_fee_gst: { per_person_gst: gst(per_person) / 100, per_team_gst: gst(per_team) / 100 },
    gender_filter: asked.category_name.map(word => genders[word]).find(Boolean) ?? '',
    start_date: instant(asked.start_date, start_time),
    end_date: instant(asked.end_date, end_time),
  };
}

// Before a category is deleted, or its tournament lets it go.
export function retire(kept: KeptCategory) {
  // Checked first, so the chat is closed only for a category without entries.
  if (entriesOf(kept).length > 0)
    refuse(409, 'Players have registered in this category: it can not be removed.');
  closeChat(kept);
}

export const categoryOperations = [
  operation({
    call: 'GET main category/',
    // Filters by the same tournament_id that create-category writes into a new category.
    answer: ({ user }) => categories.list({ user_id: user._id, tournament_id: '' }),
  }),
  operation({
    call: 'GET main category/:category',
    answer: ({ params }) => dated(categoryWith({ _id: params.category })),
  }),
  operation({
    call: 'POST main category/create-category',
    status: 201,
    body: category,
    answer: ({ user, body }) => categories.add({ ...keptOf(body), user_id: user._id, tournament_id: '' }),
  }),
  operation({
    call: 'PATCH main category/:category',
    body: category,
    answer({ user, params, body }) {
      const kept = ownCategory(user, params.category);
      const entries = entriesOf(kept).length;
      // The limit may go down to the number of entries but not below: with 12 registrations, 12
      // passes and 11 is refused.
      if (body.max_registration < entries) refuse(409, `This category has ${entries} registrations already.`);
      // Entries were made for single players or for teams, so this may change only while there are
      // none.
      if (entries > 0 && isSingle(body) !== isSingle(kept)) {
        refuse(409, 'Players have registered in this category: its play type can not be changed.');
      }
      // The whole body is converted again, and fields that were left out take the schema's
      // defaults rather than their stored values.
      return categories.change(kept._id, keptOf(body));
    },
  }),
  operation({
    call: 'DELETE main category/:category',
    answer({ user, params }) {
      const kept = ownCategory(user, params.category);
      // Must come before the removal: its refusal is what keeps a category with entries in place.
      retire(kept);
      categories.remove({ _id: kept._id });
      return { message: 'The category has been deleted.' };
    },
  }),
];
