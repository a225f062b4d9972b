// Opening a knockout's draw, and a frame while dragging it: 128 teams against 8.
import { seedCrowd } from '../../sandbox/world/crowd.ts';
import { median } from '../median.mjs';
import { tellRatio } from '../work.mjs';

export async function measure({ openPhone, rounds = 7 }) {
  // The two draws differ in their number of teams. Each gathers one time per round for opening and
  // one for dragging.
  const both = [128, 8].map(teams => ({
    teams,
    id: seedCrowd({ name: `Knockout of ${teams}`, format: 'knockout', teams }).tournament_id,
    opening: [],
    dragging: [],
  }));

  for (let round = 0; round < rounds; round++) {
    for (const { id, opening, dragging } of both) {
      const phone = await openPhone({ mobile: '9000000003' }); // each time without an earlier answer
      await phone.page.goto(`/KnockOutHome/${id}`);
      const tab = phone.page.getByRole('tab', { name: 'Draw' });
      await tab.waitFor();
      // What the page still has to load is given time to finish, at full speed, before the CPU is
      // slowed and the clock starts.
      await phone.page.waitForTimeout(1500);
      await phone.slowCpu();
      opening.push(await tab.evaluate(timeToBracket));
      dragging.push(await frameWhileDragging(phone));
      await phone.page.close();
    }
  }

  const medians = what => both.map(draw => [draw.teams, median(draw[what])]);
  // Opening may take 1.5 times as long with 128 teams as with 8. Dragging gets no limit here and
  // so falls under the stricter one of tellRatio, 1.2.
  tellRatio('opening a draw', ...medians('opening'), 1.5);
  tellRatio('a frame while dragging a draw', ...medians('dragging'));
}

// In the page: from the press to the frame after the one that draws the bracket.
async function timeToBracket(tab) {
  const start = performance.now();
  tab.click();
  while (!document.querySelector('[aria-label="Bracket"]')) {
    if (performance.now() > start + 60_000) throw new Error('Never shown: the bracket');
    await new Promise(requestAnimationFrame);
  }
  // A frame's callback runs before that frame is painted. Waiting for one more puts the painting
  // of the bracket into the time.
  await new Promise(requestAnimationFrame);
  return performance.now() - start;
}

// A finger draws the bracket up and to the left, and back, three times.
async function frameWhileDragging({ page, devtools }) {
  // A handle keeps hold of the array in the page, which goes on growing. A plain evaluate would
  // copy it now, while it is still empty.
  const frames = await page.evaluateHandle(recordFrames);
  const bracket = page.getByRole('region', { name: 'Bracket' });
  // Without a `way` no finger is left on the glass, which is what a touchEnd has to say.
  const touch = (type, way) =>
    devtools.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: way === undefined ? [] : [{ x: 340 - way, y: 700 - way }],
    });

  let farthest = 0;
  await touch('touchStart', 0);
  for (let move = 1; move <= 180; move++) {
    // `way` rises and falls in a zigzag of 60 moves: 8 at move 1, 240 at move 30, 120 at move 45,
    // 0 at move 60. At its farthest the finger is at 100, 460.
    await touch('touchMove', 8 * (30 - Math.abs((move % 60) - 30)));
    // Read at the far end of the first drag, since at the end of each the bracket is back where it
    // began. Still 0 here means that nothing was dragged, and the frames would measure nothing.
    if (move === 30) farthest = await bracket.evaluate(view => view.scrollTop);
  }
  await touch('touchEnd');
  if (farthest === 0) throw new Error('The bracket did not follow the finger');

  const times = await frames.jsonValue();
  // Each frame's time less the one before it: [0, 16, 40] gives [16, 24].
  return median(times.slice(1).map((time, at) => time - times[at]));
}

/**
 * Runs in the page, so it can use nothing of this module. It returns at once and keeps noting
 * until the page is closed.
 */
function recordFrames() {
  const times = [];
  requestAnimationFrame(function note(time) {
    times.push(time);
    requestAnimationFrame(note);
  });
  return times;
}
