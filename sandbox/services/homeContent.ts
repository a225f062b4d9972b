import type { Flyer } from '../../src/services/homeContent.ts';
import { operation, refuse } from '../operation.ts';
import { collection } from '../store.ts';

interface AddressedFlyer extends Flyer {
  audience?: string[]; // user ids; everyone when it is missing
  seenBy: string[];
}

export const flyers = collection<AddressedFlyer>('flyers');

export const homeContentOperations = [
  operation({
    call: 'GET main flyers/get-user-flyers/:me',
    answer: ({ user }) =>
      flyers
        .list()
        .filter(
          ({ audience, seenBy }) => (audience?.includes(user._id) ?? true) && !seenBy.includes(user._id),
        )
        .map(({ audience, seenBy, ...flyer }) => flyer),
  }),
  operation({
    call: 'GET main flyers/user-view/:flyer/:me',
    answer({ user, params }) {
      const { _id, seenBy } = flyers.get(params.flyer) ?? refuse(404, 'There is no such flyer.');
      flyers.change(_id, { seenBy: [...new Set([...seenBy, user._id])] });
    },
  }),
];
