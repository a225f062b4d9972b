/*
 * Follows posts, comments, likes and stories through the feed, from one phone or several at once.
 * The helpers write a post, answer the file chooser with pictures built in memory, close layers
 * and scroll until something comes into view. Tests then slow down, refuse or lose answers through
 * the sandbox and check that drafts survive, that nothing is sent twice and that the same post
 * reads alike on different screens. Pushes and a second person's phone supply the events that come
 * from outside.
 */
import type { Locator, Page } from '@playwright/test';

import { seededId } from '../sandbox/seededId.ts';
import { expect, inBothVoices, test } from './quillo';
import { button, holdByFinger, shown } from './screens';
import { savedSession } from './session.mjs';

/**
 * Without first(), a name that matches two buttons fails the test instead of pressing whichever
 * comes first; callers narrow the search by passing a card or a layer.
 */
const press = (within: Page | Locator, name: string | RegExp) => button(within, name).click();
/**
 * The visible filter leaves out a copy of the same post on a screen that is hidden but still in
 * the document. One such locator can therefore be used on the feed and on the post's own screen.
 */
const card = (page: Page, words: string) =>
  page.getByRole('article').filter({ hasText: words, visible: true });
const field = (page: Page, name: string) => page.getByRole('textbox', { name });
const layer = (page: Page, name: string) => page.getByRole('dialog', { name });

const dot =
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mP8z8BQDwAEhQGAhKmMIQAAAABJRU5ErkJggg==';
/**
 * The files exist in memory alone and share the same bytes, so they differ just by name.
 */
const picture = (name: string) => ({ name, mimeType: 'image/png', buffer: Buffer.from(dot, 'base64') });

/**
 * The wait for the chooser is started together with the press; started afterwards, it could miss
 * the event. Several names are handed over in one go.
 */
async function pick(page: Page, source: string, ...names: string[]) {
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), press(page, source)]);
  await chooser.setFiles(names.map(picture));
}

/**
 * Fills in a post with two pictures and stops short of sending it, so that a test can set a fault
 * or add something first.
 */
async function compose(page: Page, words: string) {
  await press(page, 'Add');
  await pick(page, 'Gallery', 'net.png', 'smash.png');
  await expect(page.getByLabel('Add a post')).toHaveCount(0);
  await field(page, 'Description').fill(words);
  await field(page, 'Location').fill('Court 2');
}

async function close(page: Page, name: string) {
  await page.keyboard.press('Escape');
  await expect(layer(page, name)).toHaveCount(0);
}

/**
 * Turns the wheel by the given distance and looks for the target for 150 ms, over and over for at
 * most 30 seconds. The pointer is moved first because the wheel acts on what lies under it. The
 * target may not exist until the list has grown that far, and a small distance avoids jumping past
 * it.
 */
async function scrollTo(page: Page, target: Locator, by = 500) {
  await page.mouse.move(200, 400);
  await expect(async () => {
    await page.mouse.wheel(0, by);
    await expect(target).toBeInViewport({ timeout: 150 });
  }).toPass({ intervals: [0], timeout: 30_000 });
}

test('an evening on three phones', async ({ page: rohan, signIn, phone }) => {
  test.slow();
  await signIn('9000000001');
  await rohan.goto('/home');
  await rohan.getByRole('tab', { name: 'Feed' }).click();
  await compose(rohan, 'We won in three sets');
  await press(rohan, 'Send Post');
  await expect(rohan.getByRole('article').first()).toContainText('We won in three sets');
  await expect(layer(rohan, 'New Post')).toHaveCount(0);
  await pick(rohan, 'Add Story', 'sunset.png');
  await expect(button(rohan, 'Your story')).toBeVisible();

  const priya = await phone('9000000004', '/feed');
  const hers = card(priya, 'We won in three sets');
  await hers.getByRole('img', { name: /^Picture 1 of 2/ }).dblclick();
  await expect(button(hers, /^1 like/)).toBeVisible();
  await press(hers, /^Comment on/);
  await field(priya, 'Type your message').fill('Well played!');
  await press(priya, 'Send');
  await expect(layer(priya, 'Comments').getByText('Well played!')).toBeVisible();
  await close(priya, 'Comments');
  await expect(button(hers, /^1 comment/)).toBeVisible();

  const vikram = await phone('9000000003', '/feed');
  // A post he does see proves that the feed has loaded, so the absence of Rohan's on the next line
  // means that he doesn't follow him yet.
  await expect(card(vikram, 'The draw is out')).toBeVisible();
  await expect(card(vikram, 'We won in three sets')).toHaveCount(0);
  await press(vikram, 'Search');
  // Stray blanks and half a surname must still find the player.
  await field(vikram, 'Search player...').fill(' rohan  meh');
  await press(vikram, 'Rohan Mehta');
  await press(vikram, /^Follow(: .*)?$/);
  await expect(button(vikram, /^Unfollow/)).toBeVisible();
  await press(vikram, 'Back');
  const his = card(vikram, 'We won in three sets');
  // The like was given on Priya's phone before Vikram followed, so his first sight of the post has
  // to include it.
  await expect(button(his, /^1 like/)).toBeVisible();
  await expect(button(his, 'Follow Rohan Mehta')).toHaveCount(0);
  await press(vikram, 'New stories of Rohan Mehta');
  await field(vikram, 'Type a message...').fill('What a sky');
  await press(vikram, 'Send');
  await expect(field(vikram, 'Type a message...')).toHaveValue('');

  await rohan.goto('/feed');
  await press(card(rohan, 'We won in three sets'), /^1 like/);
  await expect(button(layer(rohan, 'Likes'), 'Priya Nair')).toBeVisible();
  await close(rohan, 'Likes');
  await press(rohan, 'Chat');
  // A reply to a story arrives as a chat message from the one who wrote it.
  await shown(rohan, 'Vikram Shetty').first().click();
  await expect(shown(rohan, 'What a sky')).toBeVisible();
});

test('a post is refused, then its answer is lost, then it is there once', async ({
  page,
  sandbox,
  signIn,
}) => {
  // Compares the whole path, so requests such as feed/posts or feed/post/like are not counted.
  const sent = async () => (await sandbox.log('requests')).filter(({ path }) => path === 'feed/post');
  await signIn('9000000001');
  await page.goto('/feed');
  await expect(card(page, 'Match point')).toBeVisible();
  await compose(page, 'Only once,\nplease');
  // This picture is among the two already chosen; the count of 2 below shows that it isn't added
  // again.
  await pick(page, 'Gallery', 'net.png');

  // In the first round the post is refused, in the second it is stored but the answer gets lost.
  // Both must end with a message and with text and pictures still in place. The two seconds of
  // delay give the "Processing" layer time to be seen.
  for (const [fault, why] of [
    [{ status: 500 }, 'Something went wrong'],
    [{ loseAnswer: true }, 'Quillo does not answer right now. Please try again.'],
  ] as const) {
    await sandbox.post('faults', { path: 'feed/post', delayMs: 2000, ...fault });
    await press(page, 'Send Post');
    await expect(layer(page, 'Processing')).toBeVisible();
    await expect(layer(page, 'Processing')).toHaveCount(0);
    await expect(page.getByText(why)).toBeVisible();
    await expect(field(page, 'Description')).toHaveValue('Only once,\nplease');
    await expect(button(page, /^Remove picture/)).toHaveCount(2);
  }

  // The feed has it by now, but who doesn't see that sends it again.
  await close(page, 'New Post');
  await press(page, 'Add');
  await press(page, 'Send Post');
  await expect(page.getByText('Post created successfully')).toBeVisible();
  await expect(card(page, 'Only once')).toHaveCount(1);
  // "Send Post" was pressed three times but two requests went out. The 200 belongs to the lost
  // answer, so the third press must have found the post already there instead of sending another.
  expect((await sent()).map(({ status }) => status)).toEqual([500, 200]);
});

test('what was written outlives a restart, and an upload that hangs can be left', async ({
  page,
  sandbox,
  signIn,
}) => {
  await signIn('9000000001');
  await page.goto('/feed');
  await press(page, 'Add');
  await press(page, 'Text');
  await field(page, 'Description').fill('Slow tonight');
  await field(page, 'Location').fill('Court 2');
  // A reload throws away what the page held in memory, so the draft has to come from storage.
  await page.reload();
  await expect(card(page, 'Match point')).toBeVisible();
  await press(page, 'Add');
  await expect(field(page, 'Description')).toHaveValue('Slow tonight');

  // One minute is far longer than the test waits, so leaving the layer is the way out. The delay
  // is used up by this request, and the second press goes through at once.
  await sandbox.post('faults', { path: 'feed/post', delayMs: 60_000 });
  await press(page, 'Send Post');
  await press(layer(page, 'Processing'), 'Back');
  await expect(layer(page, 'Processing')).toHaveCount(0);
  await expect(field(page, 'Location')).toHaveValue('Court 2');
  await press(page, 'Send Post');
  await expect(page.getByText('Post created successfully')).toBeVisible();
  await expect(card(page, 'Slow tonight')).toHaveCount(1);
});

test('a push calls no post off that is on its way, and a refusal is told wherever one is', async ({
  page,
  sandbox,
  signIn,
}) => {
  // Sends a push that leads to the bookings and is opened at once. Called while a post is still on
  // its way, it takes the player off the feed before the answer comes.
  const leave = () => {
    const data = { notificationFor: 'SIMPLE', redirectURL: 'MyBookings' };
    return sandbox.post('push', { mobile: '9000000001', data, opened: 'behind' });
  };
  await signIn('9000000001');
  await page.goto('/feed');
  await press(page, 'Add');
  await press(page, 'Text');
  await field(page, 'Description').fill('On the way');
  await field(page, 'Location').fill('Court 2');
  // The empty body gives the app no message to show, so it has to use its own words, and on the
  // bookings screen at that.
  await sandbox.post('faults', { path: 'feed/post', delayMs: 2000, status: 500, body: {} });
  await press(page, 'Send Post');
  await expect(layer(page, 'Processing')).toBeVisible();
  await leave();
  await expect(page.getByText('Your post was not sent. You find it behind "Add".')).toBeVisible();
  await expect(page).toHaveURL(/MyBookings/);

  await page.getByRole('tab', { name: 'Feed' }).click();
  await press(page, 'Add');
  await expect(field(page, 'Description')).toHaveValue('On the way');
  // A delay without a status lets the request succeed, just later, so this time the success is
  // told away from the feed.
  await sandbox.post('faults', { path: 'feed/post', delayMs: 2000 });
  await press(page, 'Send Post');
  await expect(layer(page, 'Processing')).toBeVisible();
  await leave();
  await expect(page.getByText('Post created successfully')).toBeVisible();
  await expect(page).toHaveURL(/MyBookings/);
  await page.getByRole('tab', { name: 'Feed' }).click();
  await expect(card(page, 'On the way')).toHaveCount(1);
});

test('without a connection the feed says so, and the mark that loads turns about itself', async ({
  page,
  sandbox,
  signIn,
}) => {
  await signIn('9000000001');
  await page.goto('/feed');
  await expect(card(page, 'Match point')).toBeVisible();
  await page.context().setOffline(true);
  await press(card(page, 'Match point'), /^Like /);
  await expect(page.getByText('Internet connection is unavailable.')).toBeVisible();
  const failed = page.getByText('The next page did not load');
  await scrollTo(page, failed, 1500);

  await page.context().setOffline(false);
  // Slow answers, five of them, keep the loading mark on the screen long enough to be measured.
  await sandbox.post('faults', { path: 'feed/posts', delayMs: 3000, times: 5 });
  await press(page, 'Try Again');
  // Collects the widths of the elements whose running animation changes their transform;
  // animations of opacity alone are left out. If a wider box around the mark were turning, its own
  // width would be listed instead of 36, and the mark would swing in a circle.
  const turning = () =>
    page.evaluate(() =>
      document.getAnimations().flatMap(({ effect }) => {
        const { target } = effect as KeyframeEffect;
        const turns = (effect as KeyframeEffect)
          .getKeyframes()
          .some(({ transform }) => transform !== undefined);
        return turns && target ? [(target as HTMLElement).offsetWidth] : [];
      }),
    );
  await expect.poll(turning).toContain(36);
});

test(
  'a new comment under many stays in sight; stories that did not load are still new',
  inBothVoices,
  async ({ page, host, signIn }) => {
    await signIn('9000000001');
    const { AuthReducer } = JSON.parse(await savedSession(host, '9000000004'));
    // Adds 29 comments as another player, straight through the service. Waiting for each one keeps
    // them in order, so "Shop 29" is the last.
    for (let said = 1; said < 30; said++) {
      await fetch(`http://${host}:8000/feed/post/comment`, {
        method: 'POST',
        headers: { 'Content-Type': 'application/json', Authorization: AuthReducer.accessToken },
        body: JSON.stringify({ postId: seededId('post strings'), text: `Shop ${said}` }),
      });
    }
    // Cuts off story and post pictures and videos, so each story opened below fails to load.
    await page.route(/\/(pictures\/(story|post)|videos)/, route => route.abort());
    await page.goto('/feed');
    await press(card(page, 'Indiranagar'), /^Comment on/);
    // Without exact, "Shop 1" would also match "Shop 10" to "Shop 19".
    await expect(page.getByText('Shop 1', { exact: true })).toBeVisible();
    await field(page, 'Type your message').fill('Found one');
    await press(page, 'Send');
    await expect(page.getByText('Shop 29')).toBeInViewport();
    await expect(page.getByText('Found one')).toBeInViewport();
    await press(page, 'More: Found one'); // once it is loaded
    // The comment shown at once and the one loaded later have to become a single entry.
    await expect(page.getByText('Found one')).toHaveCount(1);
    await page.getByRole('menuitem', { name: 'Remove' }).click();
    await expect(page.getByText('Found one')).toHaveCount(0);
    await close(page, 'Comments');

    await page.getByRole('tab', { name: 'Feed' }).click(); // to its top
    await press(page, 'New stories of Ananya Iyer');
    for (const next of ['Next story', 'Next story', 'Close']) {
      await expect(page.getByText('This story did not load')).toBeVisible();
      await press(page, next);
    }
    // Stories that were stepped through without having loaded don't count as seen.
    await expect(button(page, 'New stories of Ananya Iyer')).toBeVisible();
  },
);

test('a post is one thing in the feed, in a search and on its own screen', async ({
  page,
  sandbox,
  signIn,
}) => {
  await signIn('9000000001');
  await page.goto('/feed');
  const own = card(page, 'Indiranagar');
  await sandbox.post('faults', { path: 'feed/post/like', delayMs: 600, loseAnswer: true });
  // Three clicks switch the like on, off and on again, so the post must end up liked once,
  // although the answer to the first request is slow and then lost.
  await button(own, /^Like /).click({ clickCount: 3 });
  await expect(button(own, /^3 likes/)).toBeVisible();

  await press(page, 'Search');
  // The search has a "Feed" tab besides the one in the main bar, and the last of the two is meant
  // here.
  await page.getByRole('tab', { name: 'Feed' }).last().click();
  await field(page, 'Search player...').fill('repairs');
  await press(layer(page, 'Search'), /^Rohan Mehta's post/);
  await expect(page).toHaveURL(/postdetail/);
  await expect(button(own, /^Like /)).toHaveAttribute('aria-pressed', 'true');
  await press(own, /^More/);
  await page.getByRole('menuitem', { name: 'Edit' }).click();
  await field(page, 'Description').fill('Found one, thanks');
  await close(page, 'Edit Post'); // what was typed waits
  await press(own, /^More/);
  await page.getByRole('menuitem', { name: 'Edit' }).click();
  // Pressed without typing anything, so the new words can come just from the draft that was left
  // above.
  await press(page, 'Update');
  await expect(page.getByText('Post updated')).toBeVisible();

  await press(own, /^Comment on/);
  await field(page, 'Type your message').fill('Oops');
  await press(layer(page, 'Comments'), /^Profile of/);
  await expect(page).toHaveURL(/profile1/);
  await press(page, 'Back');
  await press(own, /^Comment on/);
  // The unsent comment has to survive the visit to a profile.
  await expect(field(page, 'Type your message')).toHaveValue('Oops');
  await sandbox.post('faults', { path: 'feed/post/comment', loseAnswer: true });
  await field(page, 'Type your message').press('Enter');
  await expect(field(page, 'Type your message')).toHaveValue('');
  const remove = async () => {
    const said = page.getByText('Oops');
    // A trial click does the waiting without the click: it returns once the comment stands still
    // and nothing covers it. The long press after it then hits the right place.
    await said.click({ trial: true });
    await holdByFinger(page, said);
    await page.getByRole('menuitem', { name: 'Remove' }).click();
  };
  // Makes the first removal fail. The comment must still be there for the second one, which
  // succeeds.
  await sandbox.post('faults', { path: 'feed/post/rem-comment' });
  await remove();
  await expect(page.getByText('Something went wrong')).toBeVisible();
  await remove();
  await expect(page.getByText('Oops')).toHaveCount(0);
  await close(page, 'Comments');

  await sandbox.post('faults', { path: 'feed/posts', times: 2 }); // the feed has it without asking
  await press(page, 'Back');
  await expect(page).toHaveURL(/feed$/);
  await expect(own).toContainText('Found one, thanks');
  // Clears a fault that may be left over, so that the pages fetched while scrolling can load.
  await sandbox.endFaults();
  await scrollTo(page, page.getByText('No more data to Load'), 20_000); // past posts that are not drawn
  await page.getByRole('tab', { name: 'Feed' }).click();
  await expect(button(own, /^3 likes/)).toBeVisible();
  await expect(button(own, /^1 comment/)).toBeVisible();
});

test('a push opens its post, which can fail to load and be deleted there', async ({
  page,
  sandbox,
  signIn,
}) => {
  await signIn('9000000001');
  await page.goto('/home');
  await expect(shown(page, 'Top Clubs')).toBeVisible();
  // Set before the push, so that the post fails on its first load and "Try Again" has something to
  // do.
  await sandbox.post('faults', { path: 'feed/get-post' });
  const data = { notificationFor: 'post', postId: seededId('post first win') };
  await sandbox.post('push', { mobile: '9000000001', title: 'Priya Nair', data, opened: 'behind' });
  await press(page, 'Try Again');
  await press(card(page, 'First win'), /^More/);
  await page.getByRole('menuitem', { name: 'Delete' }).click();
  await expect(page.getByText('Post has been removed')).toBeVisible();
  await expect(card(page, 'Match point')).toBeVisible();

  await page.goto(`/postdetail/${data.postId}`);
  await expect(page.getByText('This post is no longer there')).toBeVisible();
});

test('new posts wait above what is being read, and a hashtag opens its posts', async ({
  page,
  signIn,
  phone,
}) => {
  await signIn('9000000001');
  await page.goto('/feed');
  const read = card(page, 'Day 17 of practice');
  const words = shown(page, 'Day 17 of practice');
  await scrollTo(page, read.getByRole('link'), 300);
  await read.getByRole('link', { name: '#practice' }).click();
  await expect(page.getByRole('tab', { name: 'Tags' })).toHaveAttribute('aria-selected', 'true');
  // Measured after the click on the hashtag, because Playwright may scroll an element into view
  // before it clicks it.
  const place = await words.boundingBox();
  await press(layer(page, 'Search'), /Day 18/);

  const priya = await phone('9000000004', '/feed');
  await compose(priya, 'Fresh from the court');
  await press(priya, 'Send Post');
  await expect(card(priya, 'Fresh from the court')).toBeVisible();

  await Promise.all([page.waitForResponse(/feed\/posts$/), press(page, 'Back')]);
  // Nothing on the screen marks the moment at which new posts would push the text down, so the
  // test gives a late shift a second to happen before it compares positions.
  await page.waitForTimeout(1000);
  expect(await words.boundingBox()).toEqual(place);
  await page.getByRole('tab', { name: 'Feed' }).click();
  await expect(card(page, 'Fresh from the court')).toBeInViewport();
});

test('stories run on, wait for a reply, and take one step for a drag', async ({ page, sandbox, signIn }) => {
  const bars = (name: string) => page.getByRole('img', { name });
  await signIn('9000000001');
  await page.goto('/feed');
  await press(page, 'New stories of Ananya Iyer');
  // With the field in focus the story must wait: after 5.5 seconds it is still the first of three.
  await field(page, 'Type a message...').focus();
  await expect(button(page, 'Send')).toBeDisabled();
  await page.waitForTimeout(5500);
  await expect(bars('Story 1 of 3')).toBeVisible();

  await sandbox.post('faults', { path: 'chat/social-story-reaction', delayMs: 400 });
  // The delay set above keeps the first reaction pending during the second click, and the log must
  // still hold a single request.
  await button(page, '🔥').dblclick();
  await expect(button(page, '🔥')).toHaveCount(0);
  expect(
    (await sandbox.log('requests')).filter(({ path }) => path === 'chat/social-story-reaction'),
  ).toHaveLength(1);

  await sandbox.post('faults', { path: 'chat/social-story-reaction', delayMs: 400 });
  await field(page, 'Type a message...').fill('What a rally!');
  await press(page, 'Send');
  // Typed while the first reply is still on its way. When that one is done, the field must not be
  // cleared of the newer words.
  await field(page, 'Type a message...').fill('Same time on Friday?');
  await expect(button(page, '🔥')).toHaveCount(0);
  await expect(field(page, 'Type a message...')).toHaveValue('Same time on Friday?');

  await page.mouse.move(380, 400);
  await page.mouse.down();
  // The drag arrives as twelve separate moves but must count as one step, so the second story
  // shows and not the third.
  await page.mouse.move(210, 400, { steps: 12 });
  await page.mouse.up();
  await expect(bars('Story 2 of 3')).toBeVisible();
  await press(page, 'Close');

  // The one that is still new comes first; after hers come the next author's, and then the feed.
  await press(page, 'New stories of Ananya Iyer');
  await expect(layer(page, 'Stories').locator('video')).toBeVisible();
  await expect(bars('Story 2 of 3')).toBeVisible();
  await press(page, 'Next story');
  await press(page, 'Next story');
  await expect(layer(page, 'Stories').getByText('Priya Nair')).toBeVisible();
  // No press leads here: the next author's stories run out by themselves and the layer closes.
  await expect(layer(page, 'Stories')).toHaveCount(0);
  await page.reload();
  // The pattern starts at the beginning of the name and so leaves out "New stories of". Both
  // authors must still count as seen after the reload.
  await expect(button(page, /^Stories of/)).toHaveCount(2);
});

test('a coach is shared as a post and as a story', async ({ page, signIn }) => {
  await signIn('9000000001');
  await page.goto(`/FacilityDetails/${seededId('club The Glass Court')}`);
  for (const target of ['Post', 'Story']) {
    await button(page, /^Share/)
      .first()
      .click();
    await press(page, target);
    await expect(page.getByText(`Shared to ${target.toLowerCase()} successfully`)).toBeVisible();
    // The layer has to be gone before the loop presses "Share" again for the story.
    await expect(layer(page, 'Share')).toHaveCount(0);
  }
  await page.getByRole('tab', { name: 'Feed' }).click();
  await expect(page.getByRole('article').first()).toContainText('quillo.example/ch/');
  await expect(button(page, 'Your story')).toBeVisible();
});
