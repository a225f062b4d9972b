// The work between a finger's touch and its pressed look, and between its release and the drawing that answers it, with
// the CPU slowed four times. It counts the page's own CPU time, so a busy machine changes little.
import { median } from '../median.mjs';

/**
 * Gives the text of an expression, not a function, because it travels to the page and is evaluated
 * there by `watch`. The title stands in single quotes and so must not hold one.
 */
const title = text =>
  `[...document.querySelectorAll('[role=heading]')].some(part => part.textContent === '${text}')`;
/**
 * `pressed` is the parameter of `watch`, in whose scope this text is evaluated. Renaming it there
 * breaks this.
 */
const chosen = `pressed.matches('[aria-selected=true], [aria-checked=true], [aria-pressed=true]')`;

// In this order: what is pressed, and what shows that it worked.
const pressesOn = page => {
  const button = name => page.getByRole('button', { name }).first();
  // Locators look for their element when they are used, so an entry may name a button of a screen
  // that an earlier entry has yet to open.
  return {
    notifications: [button(/^Notifications/), title('Notifications')],
    'back to home': [button(/back$/i), '!pressed.isConnected'],
    'Profile tab': [page.getByRole('tab').last(), chosen],
    'Play tab': [page.getByRole('tab', { name: 'Play' }), chosen],
    clubs: [button(/^Book a court If/), title('Search Club')],
    'a club': [button(/^Baseline Padel Club/), `document.querySelector('[aria-label="Book Court"]')`],
    times: [button('Book Court'), title('Slots Selection')],
    'a day': [page.getByRole('radio', { name: /^\w{3} \d\d / }).nth(1), chosen],
    'a time': [button(/^18:00$/), chosen],
    'a court': [button(/^Court 1/), chosen],
    checkout: [button('Book Court'), title('Booking Summary')],
  };
};

export async function measure({ openPhone, rounds = 5 }) {
  const works = {};
  for (let round = 0; round < rounds; round++) {
    const phone = await openPhone({ mobile: '9000000001' });
    await phone.page.goto('/home', { waitUntil: 'networkidle' });
    for (const [name, [target, isShown]] of Object.entries(pressesOn(phone.page))) {
      await target.scrollIntoViewIfNeeded();
      // Leaves the work that the previous press set off time to end, or it would be counted with
      // this one.
      await phone.page.waitForTimeout(1000);
      (works[name] ??= []).push(await press(phone, target, { name, isShown }));
    }
    await phone.page.close();
  }
  for (const [name, list] of Object.entries(works)) {
    // Each entry is a pair, the look and the answer, and each half gets its own median.
    const [look, answer] = [0, 1].map(part => Math.round(median(list.map(work => work[part]))));
    console.log(`${name}: pressed after ${look} ms, answered after ${answer} ms`);
  }
}

/**
 * Traces one press: it sets the marks up, holds the finger down until the pressed look is drawn,
 * lets go, waits for the answer and then reads the CPU time of both halves from the trace.
 */
async function press({ page, devtools, slowCpu }, target, answer) {
  const { x, y } = await target.boundingBox();
  const touch = (type, ...touchPoints) => devtools.send('Input.dispatchTouchEvent', { type, touchPoints });
  const events = [];
  // The presses of a round share one devtools session. The listener of the press before has to go,
  // or it would go on collecting too.
  devtools
    .removeAllListeners('Tracing.dataCollected')
    .on('Tracing.dataCollected', ({ value }) => events.push(...value));
  await target.evaluate(watch, answer);
  // The first category brings the tasks of the threads, the second the marks that `watch` sets.
  await devtools.send('Tracing.start', {
    traceConfig: { includedCategories: ['toplevel', 'blink.user_timing'] },
  });
  await slowCpu();
  // The finger lands 20 to the right of and 12 below the target's corner, so the target has to be
  // larger than that.
  await touch('touchStart', { x: x + 20, y: y + 12 });
  await page.evaluate(() => window.marked);
  await touch('touchEnd');
  await page.evaluate(() => window.answered);
  await slowCpu(1);
  // The last events arrive between the end of tracing and its completion. Listening starts before
  // the end is asked for, so that the completion can not be missed.
  await Promise.all([
    new Promise(done => devtools.once('Tracing.tracingComplete', done)),
    devtools.send('Tracing.end'),
  ]);
  return [workAfter(events, 'pointerdown'), workAfter(events, 'pointerup')];
}

// In the page: marks the touch and the release, and the first drawing that answers each.
function watch(pressed, { name, isShown }) {
  const follow = (type, isAnswered) =>
    new Promise((done, fail) => {
      const look = () => {
        // The check runs before its frame is painted. The task posted from it comes after, with a
        // high priority so that little else gets in between, and sets the mark there.
        if (isAnswered())
          scheduler.postTask(() => done(void performance.mark(`${type} drawn`)), {
            priority: 'user-blocking',
          });
        else requestAnimationFrame(look);
      };
      // Capturing on the window puts the mark before the page's own handlers, whose work is to be
      // counted. performance.mark returns an object, so the && goes on to the first look.
      addEventListener(type, () => performance.mark(type) && requestAnimationFrame(look), {
        capture: true,
        once: true,
      });
      setTimeout(fail, 20_000, new Error(`Never shown: ${name}, after its ${type}`));
    });
  window.marked = follow('pointerdown', () => pressed.closest('[style*=opacity]'));
  window.answered = follow('pointerup', () => eval(isShown));
}

/**
 * Adds up the CPU time of the tasks that overlap the stretch between the two marks, on the thread
 * that set them. A task that began before the first mark counts in full. The trace is in
 * microseconds: tasks of 2500 and 1500 give 4 ms.
 */
function workAfter(events, mark) {
  const [from, to] = [mark, `${mark} drawn`].map(name => events.find(event => event.name === name));
  return events
    .filter(({ name, pid, tid }) => name.endsWith('RunTask') && pid === from.pid && tid === from.tid)
    .filter(({ ts, dur }) => ts + dur > from.ts && ts < to.ts)
    .reduce((sum, { tdur = 0 }) => sum + tdur / 1000, 0);
}
