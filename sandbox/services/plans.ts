/*
 * Shows which plans a club offers and which of them a player holds. Offers are read from the
 * club's own plans, holdings from the purchases kept with the court prices. Lists of active plans
 * compare the end date with the request's time, while the lists of purchases keep ended ones too.
 * Holdings are read for the signed-in user, whatever id stands in the path.
 */
import { z } from 'zod';

import { clubWith } from '../clubs.ts';
import {
  clubMembershipAt,
  clubMemberships,
  individualMemberships,
  membershipsAt,
  passes,
  passesAt,
} from '../courtPrices.ts';
import { operation } from '../operation.ts';
import { passHistory } from '../passHours.ts';
import { plansOf } from '../world/plans.ts';

/**
 * Each key is both the end of a route and the way to a field of plansOf: 'packages/filter-app'
 * answers with the club's passes. The const assertion keeps the values exact, so that they can be
 * used as field names.
 */
const kinds = {
  'packages/filter-app': 'passes',
  'membership/filter': 'memberships',
  'imembership/filter-app': 'individual',
} as const;

export const planOperations = [
  ...(Object.keys(kinds) as (keyof typeof kinds)[]).map(route =>
    operation({
      call: `POST facility ${route}`,
      // The club comes from the query even though this is a POST. Without one the lookup runs with
      // an empty id.
      answer: ({ query }) => plansOf(clubWith(query.facility ?? ''))[kinds[route]],
    }),
  ),
  // Also those that are used up or have ended.
  operation({
    call: 'GET main packages/list-user-facility-membership-purchased',
    answer: ({ user, query }) => passesAt(user._id, query.facility_id ?? ''),
  }),
  operation({
    call: 'GET main packages/user-membership-useage/:me/:pass',
    query: z.object({ page: z.coerce.number().int().min(1), limit: z.coerce.number().int().min(1).max(100) }),
    // The pass is looked up together with the signed-in user's id, and page and limit are handed
    // on as they were parsed.
    answer: ({ user, params, query }) => passHistory(user._id, params.pass, query),
  }),
  operation({
    call: 'GET main imemberships/list-user-facility-imembership-purchased',
    answer: ({ user, query, now }) => membershipsAt(user._id, query.facility_id ?? '', now),
  }),
  // Passes stay listed when they have run out.
  operation({
    call: 'GET main packages/list-user-membership-purchased',
    answer: ({ user }) => passes.list({ user_id: user._id }, { newestFirst: true }),
  }),
  operation({
    call: 'GET main memberships/get-user-active-memberships/:me',
    // A plan counts as active while its end lies after now; one that ends at this very moment is
    // already out.
    answer: ({ user, now }) =>
      clubMemberships.list({ user_id: user._id }).filter(plan => new Date(plan.membership_expiry_date) > now),
  }),
  operation({
    call: 'GET main imemberships/get-user-active-imemberships/:me',
    // The same test as for club memberships, but these plans keep their end under another field
    // name.
    answer: ({ user, now }) =>
      individualMemberships
        .list({ user_id: user._id })
        .filter(plan => new Date(plan.imembership_expiry_date) > now),
  }),
  operation({
    call: 'GET main memberships/get-facility-user-active-membership/:me/:club',
    // Having no membership is a normal answer, given as null and not as an error.
    answer: ({ user, params, now }) => clubMembershipAt(user._id, params.club, now) ?? null,
  }),
  operation({
    call: 'GET main imemberships/get-facility-user-active-imembership/:me/:club',
    // A player may hold several; the first that membershipsAt lists is shown, or null if the list
    // is empty.
    answer: ({ user, params, now }) => membershipsAt(user._id, params.club, now)[0] ?? null,
  }),
];
