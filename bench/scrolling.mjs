import { median } from './median.mjs';
import { tellRatio, workOf } from './work.mjs';

const frames = 120;

// The list that holds this row, once it has been scrolled to its end and all its pages have come.
export async function loadedList(row, { lastWords, inverted = false }) {
  const list = await row.evaluateHandle(part => {
    while (getComputedStyle(part).overflowY !== 'auto') part = part.parentElement;
    return part;
  });
  await list.evaluate(
    async (list, { lastWords, inverted }) => {
      const start = performance.now();
      for (let turn = 0; !list.textContent.includes(lastWords); turn++) {
        if (performance.now() > start + 300_000) throw new Error(`Never shown: ${lastWords}`);
        list.scrollTop = inverted ? turn % 2 : list.scrollHeight;
        await new Promise(requestAnimationFrame);
      }
    },
    { lastWords, inverted },
  );
  return list;
}

// Scrolls a long and a short list in turn. Each is { rows, phone, list }; a list that is wider than its frame, sideways.
export async function compareScrolling(what, both, rounds = 7) {
  const times = both.map(() => []);
  for (let round = 0; round < rounds; round++) {
    for (const [at, { phone, list }] of both.entries()) {
      await list.evaluate(toMiddle);
      await phone.page.waitForTimeout(500);
      times[at].push((await workOf(phone, () => list.evaluate(toAndFro, frames))) / frames);
    }
  }
  tellRatio(what, ...both.map(({ rows }, at) => [rows, median(times[at])]));
  await Promise.all(both.map(({ phone }) => phone.page.close()));
}

// In the page: 1,200 points down and up again, 40 a frame, so that a short list has as much to draw as a long one.
function toMiddle(list) {
  list.scrollTop = (list.scrollHeight - list.clientHeight - 1200) / 2;
  list.scrollLeft = (list.scrollWidth - list.clientWidth - 1200) / 2;
}

async function toAndFro(list, frames) {
  const offset = list.scrollWidth > 2 * list.clientWidth ? 'scrollLeft' : 'scrollTop';
  for (let frame = 0; frame < frames; frame++) {
    await new Promise(requestAnimationFrame);
    list[offset] += frame % 60 < 30 ? 40 : -40;
  }
}
