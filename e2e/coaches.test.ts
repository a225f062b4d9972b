/*
 * Follows a player through the coaches and programmes: filtering, chatting, enquiring and applying
 * to become a coach. The helpers at the top make choices in the forms and count the requests in
 * the sandbox's log, which is how the tests show that a double click sends once. A wait for a
 * response, a request, a new page or a file chooser is set up before the press that causes it,
 * since the event could otherwise pass unheard. The application test is one long chain in which
 * later steps rely on the draft that earlier ones filled in.
 */
import type { Page, Route } from '@playwright/test';

import { seededId } from '../sandbox/seededId.ts';
import { expect, test } from './quillo';
import { button, shown } from './screens';

const [rohan, arjun] = ['9000000001', '9000000005'];
const coachPage = (name: string) => `/CoachDetails/${seededId(`coach ${name}`)}`;

const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });
/**
 * Some fields offer radios and others checkboxes, so a test can name an option without knowing
 * which kind it is.
 */
const choice = (page: Page, name: string) =>
  page.getByRole('radio', { name, exact: true }).or(page.getByRole('checkbox', { name, exact: true }));

/**
 * The button's name is the label, a colon and more text, so the pattern stops after the colon. An
 * option of the same name may stand elsewhere on the page, and last() takes the one that comes
 * latest in the document.
 */
async function choose(page: Page, label: string, name: string) {
  await button(page, new RegExp(`^${label}: `)).click();
  await choice(page, name).last().click();
}

// Of a field that is chosen from: it has closed.
const chosen = async (page: Page, label: string, name: string) => {
  // For fields that close after one choice. Waiting until the radio is gone keeps the next press
  // from landing on the open list. Where several can be chosen, use choose and press "Close".
  await choose(page, label, name);
  await expect(page.getByRole('radio', { name, exact: true })).toHaveCount(0);
};

const openFilter = (page: Page) => button(page, 'Filter').click();

type Sandbox = { log: (name: string) => Promise<Record<string, unknown>[]> };
/**
 * A request enters the log when it is answered, not when it arrives, so a delayed one is not
 * counted until its answer is due.
 */
const sent = async (sandbox: Sandbox, path: string) =>
  (await sandbox.log('requests')).filter(row => row.path === path && row.method === 'POST').length;

test('a player finds a coach and writes, and the coach answers', async ({ page, signIn, phone, sandbox }) => {
  await signIn(rohan);
  await page.goto('/home');
  await button(page, 'View all: Coaches').click();

  // The answer to an earlier filter comes last.
  await openFilter(page);
  await chosen(page, 'City', 'Chennai');
  await sandbox.post('faults', { path: 'coach/filter', delayMs: 5000 });
  const late = page.waitForResponse(/coach\/filter\?city=Chennai/);
  await button(page, 'Apply').click();
  // The answer for Chennai is held back for 5000 ms, so the page must show a programme and not
  // claim that there are no coaches.
  await expect(button(page, 'Sunrise Dinks')).toBeVisible();
  await expect(shown(page, 'No Coaches Available')).toHaveCount(0);
  await openFilter(page);
  await chosen(page, 'City', 'Bengaluru');
  await chosen(page, 'Venue', 'Baseline Padel Club');
  await choose(page, 'Language', 'Kannada');
  await button(page, 'Close').click();
  await choice(page, 'Padel').click();
  await button(page, 'Apply').click();
  // By now the second filter is applied. Waiting for the held answer first means that the checks
  // below would notice if it had overwritten the newer result.
  await late;
  await expect(button(page, 'Padel in Four Weeks')).toBeVisible();
  await expect(button(page, /^(Nisha Pillai|Leela Thomas|Kitchen Tactics)$/)).toHaveCount(0);

  // The filter doesn't narrow the other coaches, and Back returns from one of them.
  await button(page, 'Arjun Rao').click();
  await expect(shown(page, 'Mon to Fri, 07:00 - 19:00')).toBeVisible();
  await button(page, 'Leela Thomas').click();
  await expect(page.getByRole('heading', { name: 'Leela Thomas' })).toBeVisible();
  await button(page, 'Chat with Coach').click();
  await expect(shown(page, 'This coach can not be reached by chat yet.')).toBeVisible();
  await button(page, 'Back').click();
  await expect(page.getByRole('heading', { name: 'Arjun Rao' })).toBeVisible();

  await button(page, 'Chat with Coach').click();
  await field(page, 'Type your message').fill('Is Tuesday free?');
  await button(page, 'Send').click();
  // The push is checked before the coach's phone opens the chat, and polled because it may be
  // logged a little after the press.
  await expect.poll(() => sandbox.log('pushes')).toContainEqual(expect.objectContaining({ mobile: arjun }));
  const coach = await phone(arjun, '/ChatList');
  await shown(coach, 'Is Tuesday free?').click();
  await field(coach, 'Type your message').fill('At seven.');
  await button(coach, 'Send').click();
  await expect(shown(page, 'At seven.')).toBeVisible();
});

test("a coach's own text runs nothing, and a page that did not load offers no chat", async ({
  page,
  signIn,
  sandbox,
}) => {
  await signIn(rohan);
  await sandbox.post('faults', { path: 'coach/get-by-id' });
  await page.goto(coachPage('Dev Malhotra'));
  await expect(shown(page, 'The coach did not load')).toBeVisible();
  await expect(button(page, 'Chat with Coach')).toHaveCount(0);
  await button(page, 'Try Again').click();
  await page.getByRole('link', { name: 'My rates' }).click();
  // A press on the link could leave three traces: this text, another title, or an entry in the log
  // of links.
  await expect(shown(page, 'Taken over')).toHaveCount(0);
  await expect(page).toHaveTitle('Coach · Quillo');
  expect(await sandbox.log('links')).toEqual([]);
});

test("the home page's banners open a coach and a programme", async ({ page, signIn, sandbox }) => {
  await signIn(rohan);
  for (const [screen, kind, name] of [
    ['Coach', 'coach', 'Arjun Rao'],
    ['OurCoachingPrograms', 'program', 'Kitchen Tactics'],
  ]) {
    const banner = {
      _id: 'one',
      image: 'media:/pictures/banner.svg',
      url_type: 'internal',
      screen,
      prop: { _id: seededId(`${kind} ${name}`) },
    };
    // The banner's answer is posted for five requests, and the first round may not use them all.
    // What is left would show the coach's banner again in the second round.
    await sandbox.endFaults();
    await sandbox.post('faults', {
      path: 'banner/active',
      status: 200,
      body: { error: false, code: 'SUCCESS', data: [banner] },
      times: 5,
    });
    await page.goto('/home');
    await button(page, 'News 1 of 1').first().click();
    await expect(page.getByRole('heading', { name })).toBeVisible();
  }
});

test('an enquiry goes once, WhatsApp opens at once, and a lost answer is told', async ({
  page,
  signIn,
  sandbox,
  context,
}) => {
  await signIn(rohan);
  // Set on the context and not on the page, because WhatsApp opens in a new page. The empty answer
  // keeps the test off the network.
  await context.route(/whatsapp/, route => route.fulfill({ body: '' }));
  await page.goto(`/CoachProgrameDetails/${seededId('program Sunrise Dinks')}`);
  await expect(shown(page, 'No Session Available')).toBeVisible();
  await expect(button(page, 'Enquire Now')).toBeDisabled();

  await page.goto(`/CoachProgrameDetails/${seededId('program Padel in Four Weeks')}`);
  await button(page, 'Enquire Now').click();
  await expect(shown(page, 'Please select a session.')).toBeVisible();
  await page.getByRole('radio', { name: /^Group/ }).click();
  await page.getByRole('radio', { name: /^On your own/ }).click();

  await sandbox.post('faults', { path: 'program/create-enquiry', delayMs: 2500, loseAnswer: true });
  const opening = context.waitForEvent('page');
  await button(page, 'Enquire Now').dblclick();
  const whatsApp = await opening;
  // The count of 0 proves the order: WhatsApp opened while the enquiry was still held for 2500 ms.
  expect(await sent(sandbox, 'program/create-enquiry')).toBe(0); // it is not answered yet
  await whatsApp.waitForURL(/whatsapp/);
  expect(Object.fromEntries(new URL(whatsApp.url()).searchParams)).toEqual({
    phone: '+919000000005',
    text: "Hi Arjun Rao,\nI'm Rohan Mehta.\nI'm interested in the Padel in Four Weeks for On your own session.\nI would like to know more about it.",
  });
  await whatsApp.close();
  await expect(shown(page, 'Your enquiry may not have been recorded.')).toBeVisible();
  expect(await sent(sandbox, 'program/create-enquiry')).toBe(1);

  await button(page, 'Enquire Now').dblclick();
  await expect(button(page, 'Enquire Now')).toBeEnabled();
  await expect(shown(page, 'have been recorded')).toHaveCount(0);
  // One from the lost answer and one from this round, though both were double clicks. The log of
  // links grew by one a round as well.
  expect(await sent(sandbox, 'program/create-enquiry')).toBe(2);
  expect(await sandbox.log('links')).toHaveLength(2);
});

test('the programmes are filtered by coach, and "Clear" shows the nearest first', async ({
  page,
  signIn,
}) => {
  await page.setViewportSize({ width: 390, height: 1800 });
  await signIn(rohan);
  await page.goto('/FindCoach');
  await button(page, 'View all: Coaching Programs').click();
  // Matches the programmes' titles alone, so toHaveText can compare their number and their order
  // in one go.
  const titles = button(page, /^(Padel in|Kitchen|Glass and|Holiday|Sunrise)/);
  await expect(page).toHaveURL(/OurCoachingPrograms/);
  await openFilter(page);
  await chosen(page, 'Coaches', 'Leela Thomas');
  await button(page, 'Apply').click();
  await expect(titles).toHaveText(['Kitchen Tactics']);
  await openFilter(page);
  await button(page, 'Clear').click();
  await expect(titles).toHaveText([/^Padel/, /^Kitchen/, /^Glass/, /^Sunrise/, /^Holiday/]);
  await openFilter(page);
  await button(page, 'Apply').click();
  // Applying an empty filter isn't the same as "Clear": the last two programmes change places.
  await expect(titles).toHaveText([/^Padel/, /^Kitchen/, /^Glass/, /^Holiday/, /^Sunrise/]);
});

test('the prompt asks until the answer was "Yes"', async ({ page, signIn, sandbox }) => {
  const prompt = shown(page, 'Interested in coaching?');
  await signIn(rohan);
  await page.goto('/FindCoach');
  await button(page, 'No').click();
  await expect(prompt).toHaveCount(0);

  await button(page, 'Back').click();
  await button(page, 'View all: Coaches').click();
  // Limiting the fault to POST keeps it for the sending of the answer and away from requests that
  // only read.
  await sandbox.post('faults', { method: 'POST', path: 'coach-enquiry' });
  await button(page, 'Yes').click();
  await expect(shown(page, 'This went wrong on purpose.')).toBeVisible();
  await sandbox.post('faults', { method: 'POST', path: 'coach-enquiry', delayMs: 300 });
  await button(page, 'Yes').dblclick();
  await expect(shown(page, 'We will contact you soon.')).toBeVisible();
  // One that failed and one that went through; the second press of the double click added none.
  expect(await sent(sandbox, 'coach-enquiry')).toBe(2);

  const checked = page.waitForResponse(/coach-enquiry\/check/);
  await page.reload();
  // Right after a reload the prompt would be absent in any case. Its absence means something only
  // once the check has been answered.
  await checked;
  await expect(button(page, 'Arjun Rao')).toBeVisible();
  await expect(prompt).toHaveCount(0);
});

/**
 * The picture is a screenshot of the page itself, so it is a real PNG and needs no file; the video
 * is read from the sandbox's folder. press names the button that opens the chooser, which is "Try
 * Again" for a file lost in a reload.
 */
async function upload(page: Page, label: string, press = 'Choose file') {
  const buffer = await page.screenshot({ scale: 'css' });
  const chooser = page.waitForEvent('filechooser');
  await button(page, `${press}: ${label}`).click();
  await (
    await chooser
  ).setFiles(
    label === 'Coach Video' ? 'sandbox/videos/rally.webm' : { name: 'me.png', mimeType: 'image/png', buffer },
  );
}

test('an application outlives a failed upload, a restart and a refusal', async ({
  page,
  signIn,
  sandbox,
}) => {
  test.slow();
  await signIn(rohan);
  await sandbox.post('faults', { path: 'api/v0.1/countries/cities' });
  await page.goto('/Accounts');
  await button(page, 'Apply for coach').click();
  await field(page, 'Coach Name').fill('Rohan Mehta');
  await button(page, 'Submit').click();
  // With only the name filled in, "Submit" has to bring the first field that still lacks a value
  // into view.
  await expect(button(page, /^Coach Level: /)).toBeInViewport();
  await expect(button(page, /^End Time: /)).toBeDisabled();

  // The order counts: End Time is disabled until Start Time is set. Hindi comes twice, and the
  // second choice must be turned down with the message checked below.
  for (const [label, name] of [
    ['Coach Level', 'Gold'],
    ['Languages', 'Hindi'],
    ['Start Time', '07:00'],
    ['End Time', '02:00'],
    ['Sports Type', 'All'],
    ['Facility', 'The Glass Court'],
    ['Cities', 'Chennai'],
    ['Languages', 'Hindi'],
  ] as const) {
    await choose(page, label, name);
    await expect(page.getByRole('dialog')).toHaveCount(0);
  }
  await expect(shown(page, 'Hindi is already selected.')).toBeVisible();
  await choose(page, 'Days', 'Friday');
  await choice(page, 'Monday').click();
  await button(page, 'Close').click();
  for (const [name, text] of Object.entries({
    Certification: 'Level 2',
    'Years of Experience': '5y',
    'Extra Info': 'Mornings too',
    'Qualification / Certification': 'B.P.Ed',
    'Sessions taken in the last two months': '40',
    'Phone Number 1': '9845012345',
  })) {
    await field(page, name).fill(text);
  }

  // One upload fails and is repeated, one ends in another tab, one is cut off.
  await sandbox.post('faults', { path: 'uploads' });
  await upload(page, 'Coach Image');
  await expect(button(page, 'Try Again: Coach Image')).toBeVisible();
  await button(page, 'Submit').click();
  await expect(shown(page, 'Coach Image was not uploaded. Try again or remove it.')).toBeVisible();
  await sandbox.post('faults', { path: 'uploads', delayMs: 1500 });
  await button(page, 'Try Again: Coach Image').click();
  await page.getByRole('tab', { name: 'Events' }).click();
  // The failed upload and its repeat. The repeat is answered while another tab is open, so it must
  // go on without the form on screen.
  await expect.poll(() => sent(sandbox, 'uploads')).toBe(2);
  await page.getByRole('tab', { name: /Rohan|Profile/ }).click();
  await button(page, 'More').click();
  await shown(page, 'Become coach').click();
  await expect(shown(page, 'CoachImage2.jpg')).toBeVisible();
  // A handler that does nothing leaves the request hanging, so the reload below cuts the upload
  // off midway.
  await page.route('**/uploads', () => {}, { times: 1 });
  await upload(page, 'Attachment 1');
  await expect(shown(page, 'Uploading …')).toBeVisible();

  const cities = page.waitForRequest(/countries\/cities/);
  await page.reload();
  expect(await (await cities).allHeaders()).not.toHaveProperty('authorization');
  await expect(shown(page, 'Attachment 1 was not uploaded.')).toBeVisible();
  // The reload has lost the file, so "Try Again" asks for it anew. After the failure above, the
  // same button sent the file again without a chooser.
  await upload(page, 'Attachment 1', 'Try Again');
  await expect(shown(page, 'Attchament1.jpg')).toBeVisible();

  await sandbox.post('faults', { path: 'coach/create' });
  await button(page, 'Submit').click();
  await expect(shown(page, 'Something went wrong')).toBeVisible();

  // Whoever leaves while "Submit" waits for an upload has sent nothing, and is told so.
  const held = new Promise<Route>(hold => void page.route('**/uploads', hold, { times: 1 }));
  // The route handler is the promise's own resolve function, so the upload hangs until the test
  // takes the route out of held and lets it continue.
  await upload(page, 'Coach Image');
  await button(page, 'Submit').click();
  await expect(shown(page, 'Stay here')).toBeVisible();
  await expect(field(page, 'Coach Name')).not.toBeEditable();
  await button(page, 'Cancel').click();
  await expect(shown(page, 'Your application was not sent yet.')).toBeVisible();
  await page.getByRole('tab', { name: /Rohan|Profile/ }).click();
  await button(page, 'Apply for coach').click();
  await (await held).continue();
  await expect(shown(page, 'CoachImage2.jpg')).toBeVisible();

  await sandbox.post('faults', { path: 'uploads', delayMs: 2000 });
  await upload(page, 'Coach Video');
  await expect(shown(page, 'Uploading …')).toBeVisible();
  const application = page.waitForRequest(/coach\/create/);
  await button(page, 'Submit').dblclick();
  const picture = expect.stringContaining('/chats/images/');
  // Looks at the listed fields alone. "5y" went out as the number 5, "All" as both sports, Friday
  // and Monday as 5 and 1 in the order they were pressed, and the empty second attachment as null.
  expect((await application).postDataJSON()).toMatchObject({
    name: 'Rohan Mehta',
    languages: ['Hindi'],
    days: [{ value: 5 }, { value: 1 }],
    sport_type: ['Padel', 'Pickleball'],
    venues: [seededId('club The Glass Court')],
    city: ['Chennai'],
    years_of_exp: 5,
    image: picture,
    video: expect.stringContaining('/chats/videos/'),
    attachments: [picture, null],
  });
  await expect(shown(page, 'Application submitted sucessfully')).toBeVisible();
  await expect(page).not.toHaveURL(/coachform/);
  // The refused one and the accepted one. Leaving during the upload sent none, and the double
  // click added none.
  expect(await sent(sandbox, 'coach/create')).toBe(2);

  await page.goto('/coachform');
  await expect(field(page, 'Coach Name')).toHaveValue('');
});
