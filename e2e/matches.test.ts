import type { Page, Route } from '@playwright/test';

import { seededId } from '../sandbox/seededId.ts';
import { expect, inBothVoices, test } from './quillo';
import { button, playerOf, screens, shown, visit } from './screens';

const [rohan, vikram, priya, arjun] = ['9000000001', '9000000003', '9000000004', '9000000005'];

const press = (page: Page, name: string | RegExp) => button(page, name).first().click();
const choose = (page: Page, name: string) => page.getByRole('radio', { name, exact: true }).click();
const gateway = (page: Page, name: string) =>
  page.getByRole('dialog', { name: 'Test payment' }).getByRole('button', { name, exact: true }).click();
const confirmed = (page: Page) => shown(page, 'Yay! Booking Confirmed');
const amounts = (rows: Record<string, unknown>[]) => rows.map(({ amount }) => amount);

const inDays = (days: number, time: string) =>
  `${new Date(Date.now() + days * 86_400_000 + 330 * 60_000).toISOString().slice(0, 10)}T${time}:00+05:30`;

// Rohan's in five days at 07:00. He, Ananya and Priya have paid ₹324.50 each, and one seat is free.
const hisOwn = seededId('match his own');

test('an evening on four phones, from split court to result', inBothVoices, async ({ phone, sandbox }) => {
  test.slow();
  const owner = await phone(rohan, `/FacilityDetails/${seededId('club Baseline Padel Club')}`);
  await press(owner, 'Create Match');
  await press(owner, 'Continue');
  await expect(shown(owner, 'Please ensure you choose at least one time slot')).toBeInViewport();
  await owner
    .getByRole('radio', { name: /^\w+ \d\d / })
    .nth(1)
    .click();
  await press(owner, /^18:00/);
  await press(owner, /^Court 1/);
  await choose(owner, 'Public');
  await owner.getByRole('slider', { name: 'Highest level' }).press('ArrowRight');
  await press(owner, 'Invite a player to seat 2');
  await press(owner, /^Priya Nair/);
  await press(owner, 'Add');
  await press(owner, 'Continue');
  await owner.getByRole('switch', { name: 'Split Payment' }).click();
  await expect(shown(owner, '₹295.00').last()).toBeVisible();
  await press(owner, 'Pay');
  await gateway(owner, 'Close');
  await press(owner, 'Pay');
  await gateway(owner, 'Pay');
  await press(owner, 'View Match Details');
  await expect(shown(owner, '1.0 - 3.5')).toBeVisible();
  const address = new URL(owner.url()).pathname;

  const friend = await phone(priya, '/Notifications');
  await press(friend, /^Accept/);
  await press(friend, 'Pay');
  await gateway(friend, 'Pay');
  await expect(confirmed(friend)).toBeVisible();
  await friend.reload();
  await expect(shown(friend, 'You have already joined this match')).toBeVisible();
  await expect(button(friend, 'Pay')).toHaveCount(0);

  const stranger = await phone(vikram, '/Matches');
  await press(stranger, 'Filter');
  await press(stranger, 'Clubs: All');
  await stranger.getByRole('dialog', { name: 'Clubs' }).getByLabel('Search').fill('base');
  await choose(stranger, 'Baseline Padel Club');
  await press(stranger, 'Apply');
  await press(stranger, /^Seat 3 of the match at Baseline/);
  await press(stranger, 'Pay');
  await gateway(stranger, 'Pay');
  await expect(confirmed(stranger)).toBeVisible();

  const last = await phone(arjun, address);
  await press(last, 'Take seat 4');
  await press(last, 'Pay');
  await gateway(last, 'Pay');
  await expect(confirmed(last)).toBeVisible();
  expect(amounts(await sandbox.log('orders'))).toEqual([295_00, 295_00, 295_00, 295_00]);
  expect(amounts(await sandbox.log('payments'))).toEqual([295_00, 295_00, 295_00, 295_00]);

  const afterwards = inDays(1, '19:30');
  await sandbox.post('clock', { now: afterwards });
  await owner.clock.setSystemTime(afterwards);
  await owner.reload();
  await press(owner, 'Update Score');
  await press(owner, 'Save the score'); // without a figure
  await press(owner, 'Update Score');
  await owner.getByLabel('Set 1, team 1').fill('9');
  await press(owner, 'Save the score');
  await expect(shown(owner, 'Please enter valid score')).toBeVisible();
  await owner.getByLabel('Set 1, team 2').fill('5');
  await sandbox.post('faults', { path: 'bookings/match-details', delayMs: 1 }); // the look before it is saved
  await sandbox.post('faults', { path: 'bookings/match-details', status: 500, times: 100 });
  await press(owner, 'Save the score');
  await expect(owner.getByRole('img', { name: 'Team 1 has won' })).toBeVisible();
  await sandbox.endFaults();

  await stranger.goto('/Notifications');
  await press(stranger, /^Accept/);
  await expect(shown(stranger, 'You accepted the score')).toBeVisible();

  await owner.reload();
  await press(owner, 'Share the result');
  const upload = owner.waitForRequest(
    request => request.method() === 'POST' && request.url().endsWith('/uploads'),
  );
  await press(owner, /Ananya Iyer$/);
  const { url } = await (await (await upload).response())!.json();
  expect((await (await fetch(url)).arrayBuffer()).byteLength).toBeGreaterThan(10_000);
});

test('of two who want the last seat one gets it; the other pays nothing and reads why', async ({
  phone,
  sandbox,
}) => {
  const [fast, slow] = [
    await phone(vikram, `/UserMatchJoinSummary/${hisOwn}`),
    await phone(arjun, `/UserMatchJoinSummary/${hisOwn}`),
  ];
  await expect(button(slow, 'Pay')).toBeDisabled();
  for (const page of [fast, slow]) await press(page, 'Take seat 4');
  await press(fast, 'Pay');
  await expect(fast.getByRole('dialog', { name: 'Test payment' })).toBeVisible();
  await press(slow, 'Pay');
  await expect(shown(slow, 'Another player has just taken this seat.')).toBeVisible();
  await expect(shown(slow, 'Match slots already filled')).toBeVisible();
  await gateway(fast, 'Pay');
  await expect(confirmed(fast)).toBeVisible();
  expect(await sandbox.log('payments')).toMatchObject([{ mobile: vikram, amount: 324_50 }]);

  const data = { notificationFor: 'FACILITY_DETAILS', facilityId: seededId('club Baseline Padel Club') };
  await sandbox.post('push', { mobile: vikram, title: 'New', body: 'Courts', data, opened: 'behind' });
  await expect(fast).toHaveURL(/FacilityDetails/);
  await press(fast, 'Back'); // from home, where closing the news leads, there is none
  await expect(confirmed(fast)).toBeVisible();
});

test('a closed checkout frees the seat; a record is repeated', inBothVoices, async ({ phone, sandbox }) => {
  const page = await phone(rohan, `/MatchDetails/${seededId('match mixed doubles')}`);
  await press(page, 'Take seat 4');
  await expect(shown(page, 'Whitefield Racket Park')).toBeVisible();
  await page.getByRole('switch', { name: 'Pay By Quillo Coins' }).click();
  await expect(page.getByText('To pay now').locator('..')).toHaveText('To pay now₹508.00');
  await press(page, 'Pay');
  await gateway(page, 'Close');
  await expect(page).toHaveURL(/PaymentFailed/);
  await expect
    .poll(() => sandbox.log('pushes'))
    .toContainEqual(expect.objectContaining({ title: 'Payment failed' }));
  expect(await page.getByText('Nothing was charged').count()).toBe(0); // the page says so
  expect(
    (await sandbox.log('requests')).filter(({ path }) => path === 'bookings/remove-player/'),
  ).toMatchObject([{ status: 200 }]);

  await sandbox.post('faults', { path: 'gateway/notice' });
  await sandbox.post('faults', { path: 'bookings/match-update', status: 500 });
  await press(page, 'Try Again');
  await press(page, 'Pay');
  await gateway(page, 'Pay');
  await press(page, 'View Match Details');
  await expect(shown(page, 'Rohan (You)')).toBeVisible();
  expect(amounts(await sandbox.log('payments'))).toEqual([508_00]);
});

test('a seat goes back when its match does not load', async ({ phone, sandbox }) => {
  const page = await phone(arjun, `/UserMatchJoinSummary/${hisOwn}`);
  await press(page, 'Take seat 4');
  await expect(button(page, 'Pay')).toBeEnabled();
  await sandbox.post('faults', { path: 'bookings/match-details', status: 500 });
  await press(page, 'Pay');
  await expect(shown(page, 'This went wrong on purpose.')).toBeVisible();
  const other = await phone(vikram, `/UserMatchJoinSummary/${hisOwn}`);
  await press(other, 'Take seat 4');
  await press(other, 'Pay');
  await gateway(other, 'Pay');
  await expect(confirmed(other)).toBeVisible();
});

test('a seat that is being paid for stays when an earlier press is answered', async ({ phone }) => {
  const page = await phone(arjun, `/MatchDetails/${hisOwn}`);
  await press(page, 'Take seat 4');
  const late = Promise.withResolvers<void>();
  const holdBack = async (route: Route) => {
    const response = await route.fetch();
    await late.promise;
    await route.fulfill({ response });
  };
  await page.route(/v2\/add-player/, holdBack, { times: 1 });
  await press(page, 'Pay');
  await press(page, 'Back');
  await press(page, /^(Join|Take seat 4)$/);
  await press(page, 'Pay');
  await expect(page.getByRole('dialog', { name: 'Test payment' })).toBeVisible();
  const look = page.waitForResponse(/match-details/);
  late.resolve();
  await look;
  await page.waitForTimeout(1000);
  await gateway(page, 'Pay');
  await expect(confirmed(page)).toBeVisible();
});

test('a share that is paid is not asked for again, also before the services know', async ({
  phone,
  sandbox,
}) => {
  const page = await phone(arjun, `/UserMatchJoinSummary/${hisOwn}`);
  await press(page, 'Take seat 4');
  await sandbox.post('faults', { path: 'gateway/notice' });
  await sandbox.post('faults', { path: 'bookings/match-update', times: 99 });
  await press(page, 'Pay');
  await gateway(page, 'Pay');
  await press(page, 'Continue in the app');
  await page.goto(`/UserMatchJoinSummary/${hisOwn}`);
  await expect(shown(page, 'You have already joined this match')).toBeVisible();
  await page.goto(`/MatchDetails/${hisOwn}`);
  await expect(shown(page, 'Arjun (You)')).toBeVisible();
  await expect(button(page, 'Join')).toHaveCount(0);
});

test('the owner swaps and invites; a removed player is paid back once, also after a restart', async ({
  phone,
  sandbox,
}) => {
  const page = await phone(rohan, `/MatchDetails/${hisOwn}`);
  await press(page, /Edit$/);
  await press(page, 'Swap Ananya and seat 4');
  await press(page, 'Cancel');
  await press(page, /Edit$/);
  await press(page, 'Swap Rohan and Priya');
  await choose(page, 'Mixed');
  await press(page, 'Save');
  await expect(shown(page, 'Match details updated successfully')).toBeVisible();
  await expect(button(page, 'Invite a player to seat 4')).toBeVisible();

  await press(page, 'Add extra player 4');
  await press(page, /^Vikram Shetty/);
  await press(page, 'Add');
  await press(page, 'Remove Kavya');
  await press(page, 'Yes');
  await expect(button(page, 'Remove Kavya')).toHaveCount(0);
  await expect(button(page, 'Remove Vikram')).toBeVisible();

  await sandbox.post('faults', { path: 'bookings/remove-player', loseAnswer: true });
  await sandbox.post('faults', { path: 'bookings/v2/cancel-matchmaking', status: 503, times: 100 });
  const refund = page.waitForRequest(
    request => request.method() === 'POST' && request.url().endsWith('/cancel-matchmaking'),
  );
  await press(page, 'Remove Priya');
  await press(page, 'Yes');
  expect((await refund).postDataJSON()).toMatchObject([
    { price: 324_50, quillocoin_used: 0, amount_paid_after_quillocoin: 324.5 },
  ]);
  await expect(button(page, 'Invite a player to seat 1')).toBeVisible();
  await page.goto('/favicon.ico');
  await sandbox.endFaults();
  await page.goto('/');
  await expect(shown(page, 'The refund was successful.')).toBeVisible();
  expect(amounts(await sandbox.log('refunds'))).toEqual([324_50]);
});

test('an invitation and a removal that are answered late cover no other page', async ({ phone, sandbox }) => {
  const page = await phone(rohan, `/MatchDetails/${hisOwn}`);
  const leave = async () => {
    const data = { notificationFor: 'SIMPLE', redirectURL: 'MyBookings' };
    await sandbox.post('push', { mobile: rohan, data, opened: 'behind' });
    await expect(page).toHaveURL(/MyBookings/);
  };
  await press(page, 'Invite a player to seat 4');
  await sandbox.post('faults', { path: 'bookings/v2/add-player', delayMs: 2000 });
  await press(page, /^Vikram Shetty/);
  await press(page, 'Add');
  await leave();
  await page.waitForResponse(/v2\/add-player/);
  await page.waitForTimeout(1000);
  await expect(page).toHaveURL(/MyBookings/);

  await page.goto(`/UserMatchJoinSummary/${hisOwn}`);
  await sandbox.post('faults', { path: 'bookings/remove-player', delayMs: 5000 });
  await press(page, 'Remove Vikram');
  const waiting = page.getByRole('dialog', { name: 'Please wait …' });
  await expect(waiting).toBeVisible();
  await leave();
  await expect(waiting).toHaveCount(0, { timeout: 2000 });
});

test('moved, extended, cancelled late: all get their part back', inBothVoices, async ({ phone, sandbox }) => {
  const page = await phone(rohan, `/MatchDetails/${hisOwn}`);
  const guest = await phone(priya, `/MatchDetails/${hisOwn}`);
  await expect(shown(guest, '07:00am - 08:00am')).toBeVisible();
  await press(page, 'Reschedule');
  await press(page, /^08:00/);
  await press(page, /^Court 5/);
  await press(page, 'Reschedule');
  await sandbox.post('faults', { path: 'bookings/v2/reschedule', loseAnswer: true });
  await page.getByRole('dialog').getByRole('button', { name: 'Reschedule' }).click();
  await press(page, 'View Match Details');
  await expect(shown(page, '08:00am - 09:00am')).toBeVisible();
  const data = { notificationFor: 'MATCH_DETAILS', matchId: hisOwn };
  await sandbox.post('push', { mobile: priya, title: 'Your match has moved', data, opened: 'behind' });
  await expect(shown(guest, '08:00am - 09:00am')).toBeVisible();

  await press(page, 'Extend Slots');
  await press(page, /^09:00/);
  await press(page, 'Extend');
  await press(page, 'Confirm Booking');
  await gateway(page, 'Pay');
  await press(page, 'View Match Details');
  await expect(shown(page, '08:00am - 09:30am')).toBeVisible();

  const nightBefore = inDays(4, '22:00');
  await sandbox.post('clock', { now: nightBefore });
  await page.clock.setSystemTime(nightBefore);
  await page.reload();
  await page.waitForResponse(/booking-calculation/);
  await press(page, 'Cancel Match');
  await expect(shown(page, 'you will receive Rs. 486.75 (50%)')).toBeVisible();
  await press(page, 'Yes');
  await expect(shown(page, 'Match Cancelled. The refund was successful.')).toBeVisible();
  expect(amounts(await sandbox.log('refunds'))).toEqual([162_25, 324_50, 162_25, 162_25]);
});

test('a free cancellation that turns late while its question stands asks about the fee', async ({
  phone,
  sandbox,
}) => {
  const page = await phone(rohan, `/MatchDetails/${hisOwn}`);
  await press(page, 'Cancel Match');
  await expect(shown(page, 'You are about to cancel the match.')).toBeVisible();
  await page.clock.setSystemTime(inDays(4, '22:00'));
  await press(page, 'Continue');
  await expect(shown(page, 'you will receive Rs. 162.25 (50%)')).toBeVisible();
  await press(page, 'Cancel');
  expect(await sandbox.log('refunds')).toEqual([]);
});

test('a match is extended while it is played, and nobody goes back into what is paid', async ({
  phone,
  sandbox,
}) => {
  const page = await phone(rohan, '/Accounts');
  const halfway = inDays(5, '07:40');
  await sandbox.post('clock', { now: halfway });
  await page.clock.setSystemTime(halfway);
  await page.reload();
  await page.getByRole('tab', { name: 'My Matches' }).click();
  await shown(page, '07:00am').first().click();
  await expect(button(page, 'Extend Slots')).toBeEnabled();
  await expect(button(page, 'Cancel Match')).toHaveCount(0);
  await press(page, 'Extend Slots');
  await press(page, /^08:00/);
  await press(page, 'Extend');
  await press(page, 'Confirm Booking');
  await gateway(page, 'Pay');
  await page.getByRole('dialog', { name: 'Yay! Extended Successfully' }).getByLabel('Close').click();
  await expect(page).toHaveURL(/home$/);
  await page.goBack();
  await expect(page).toHaveURL(/Accounts$/);
  await page.getByRole('tab', { name: 'My Matches' }).click();
  await expect(shown(page, '90 min').first()).toBeVisible();
});

test('an invitation that was rejected is not offered again', async ({ phone }) => {
  const id = seededId('match invitation');
  const page = await phone(rohan, `/MatchDetails/${id}?AcceptRejectNotification=true`);
  await press(page, 'Reject');
  await expect(shown(page, 'Rejected Match Invitation')).toBeVisible();
  await page.reload();
  await expect(button(page, 'Take seat 4')).toBeVisible();
  await expect(button(page, 'Accept')).toHaveCount(0);
});

test('an answered invitation stays answered while the match does not load', async ({ phone, sandbox }) => {
  for (const answer of ['Accept', 'Reject']) {
    await sandbox.post('reset');
    const page = await phone(rohan, `/MatchDetails/${seededId('match invitation')}`);
    await expect(button(page, answer)).toBeVisible();
    await sandbox.post('faults', { path: 'bookings/match-details', status: 500, times: 100 });
    await press(page, answer);
    if (answer === 'Accept') {
      await expect(page).toHaveURL(/UserMatchJoinSummary/);
      await press(page, 'Back');
    } else await expect(shown(page, 'Rejected Match Invitation')).toBeVisible();
    await expect(button(page, 'Join')).toHaveCount(answer === 'Accept' ? 1 : 0);
    await expect(button(page, 'Reject')).toHaveCount(0);
  }
});

test('who accepts a seat that the owner has paid finds the match', async ({ phone }) => {
  const owner = await phone(priya, `/MatchDetails/${seededId('match paid by its owner')}`);
  await press(owner, 'Invite a player to seat 2');
  await press(owner, /^Arjun Rao/);
  await press(owner, 'Add');
  await expect(owner).toHaveURL(/MatchDetails/);
  const friend = await phone(arjun, '/Notifications');
  await press(friend, /^Accept/);
  await expect(friend).toHaveURL(/MatchDetails/);
  await expect(shown(friend, 'Arjun (You)')).toBeVisible();
});

test('a filter of matches shows, says why nothing is left, and ends with its screen', async ({ phone }) => {
  const page = await phone(rohan, '/home');
  await press(page, 'View all: Public Matches');
  await press(page, 'Filter');
  await press(page, 'City: All');
  await choose(page, 'Mysuru');
  await press(page, 'Apply');
  await expect(shown(page, 'No match fits your filter.')).toBeVisible();
  await press(page, 'Back');
  await press(page, 'View all: Public Matches');
  await expect(button(page, /^Seat \d of the match at/).first()).toBeVisible();
});

test('no tap on a face removes anybody, and each cross removes its own', async ({ page, signIn }) => {
  await page.setViewportSize({ width: 360, height: 640 });
  const pages: [name: keyof typeof screens, ...steps: (string | RegExp)[]][] = [
    ['MatchDetails'],
    ['registeredUser'],
    ['EventBooking', '+ Add Player', /^Vikram Shetty/, 'Save'],
  ];
  for (const [name, ...steps] of pages) {
    await signIn(playerOf(screens[name]));
    await visit(page, name, screens[name]);
    for (const step of steps) await press(page, step);
    const crosses = page.getByRole('button', { name: /^Remove (?!team)/ });
    await expect(crosses.first()).toBeVisible();
    await expect(page.getByRole('dialog')).toHaveCount(0); // its mask has gone too
    for (const cross of await crosses.all()) {
      const taken = await cross.evaluate(mark => {
        mark.scrollIntoView({ block: 'center' });
        const at = (x: number, y: number) =>
          document.elementFromPoint(x, y)?.closest('[aria-label^="Remove "]');
        const { x, y, width } = mark.firstElementChild!.getBoundingClientRect();
        const faces = [...document.querySelectorAll('[aria-hidden="true"]')]
          .map(part => part.getBoundingClientRect())
          .filter(face => face.width === face.height && face.width > 40);
        const rims = faces.flatMap(face =>
          Array.from({ length: 24 }, (_, turn) => {
            const [angle, radius] = [(turn * Math.PI) / 12, face.width / 2 - 1];
            const across = face.x + face.width / 2 + radius * Math.cos(angle);
            return at(across, face.y + face.height / 2 + radius * Math.sin(angle));
          }),
        );
        return {
          faces: faces.length > 1,
          rims: rims.filter(Boolean).length,
          own: at(x + width / 2, y + width / 2) === mark,
        };
      });
      expect(taken).toEqual({ faces: true, rims: 0, own: true });
    }
  }
});
