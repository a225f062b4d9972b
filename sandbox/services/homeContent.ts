/*
 * Serves the content of the home screen: fixed lists, a small video page and flyers. Banners and
 * offers are worked out from the time of the call, while tiles, tutorials and how-tos are the same
 * for each. Only flyers keep state: viewing one notes the user in it, and the list leaves it out
 * for them from then on.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';

import type { Flyer } from '../../src/services/homeContent.ts';
import { Content, operation, refuse } from '../operation.ts';
import { collection } from '../store.ts';
import { banners, howTos, offers, tiles, trainings } from '../world/home.ts';

interface AddressedFlyer extends Flyer {
  audience?: string[]; // user ids; everyone when it is missing
  /**
   * Grows with each new viewer. It is stripped, like audience, before a flyer is sent, so that no
   * user ids go out with it.
   */
  seenBy: string[];
}

export const flyers = collection<AddressedFlyer>('flyers');

// Every video is the same short rally. The page tells who embeds it when it has ended.
const rally = readFileSync(join(import.meta.dirname, '../videos/rally.webm'));

/**
 * The video's path has to match the operation below that serves the file.
 */
const player = `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<title>Rally</title>
<style>body { margin: 0; background: #000 } video { display: block; width: 100vw; height: 100vh }</style>
<video controls playsinline src="/videos/rally.webm"></video>
<script>
  document.querySelector('video').onended = () =>
    parent.postMessage(JSON.stringify({ event: 'onStateChange', info: 0 }), '*');
</script>
</html>`;

export const homeContentOperations = [
  operation({ call: 'GET main banner/active-banners', answer: ({ now }) => banners(now) }),
  operation({ call: 'GET main offers/active', answer: ({ now }) => offers(now) }),
  operation({
    call: 'GET main offers/get-by-id/:offer',
    // Only offers that hold at the moment are searched, so a lapsed offer and an unknown id get
    // the same 404.
    answer: ({ params, now }) =>
      offers(now).find(({ _id }) => _id === params.offer) ?? refuse(404, 'This offer has ended.'),
  }),
  operation({ call: 'GET facility homescreen/get-all-tiles', answer: () => tiles }),
  operation({ call: 'GET facility tutorials/all-tutorials', answer: () => trainings }),
  operation({ call: 'GET facility Howto/all-Howtos', answer: () => howTos }),
  operation({
    call: 'GET web watch/:video',
    by: 'anyone',
    // The video's name in the path is not read. The policy forbids everything but what the page
    // uses: media from its own origin, inline style and inline script.
    answer: () =>
      new Content('text/html; charset=utf-8', player, {
        'content-security-policy':
          "default-src 'none'; media-src 'self'; style-src 'unsafe-inline'; script-src 'unsafe-inline'",
      }),
  }),
  operation({
    call: 'GET web videos/rally.webm',
    by: 'anyone',
    answer: () => new Content('video/webm', rally),
  }),
  operation({
    call: 'GET main flyers/get-user-flyers/:me',
    // Without an audience the test gives undefined, which counts as true. An empty audience is
    // different: it reaches nobody.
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
      // The set keeps each user once, however often they open the flyer.
      flyers.change(_id, { seenBy: [...new Set([...seenBy, user._id])] });
    },
  }),
];
