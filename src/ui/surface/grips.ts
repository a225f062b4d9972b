// A browser scrolls by itself: by finger, wheel and keys. These add what it lacks.
import { wantsStillness } from '../motion';
import { keptAt, withinScales } from './sight';

const listening = (view: HTMLElement, signal: AbortSignal) =>
  function on<Name extends keyof HTMLElementEventMap>(
    names: Name[],
    act: (event: HTMLElementEventMap[Name]) => void,
  ) {
    // React's own listeners are passive, and can't keep the whole page from zooming.
    for (const name of names) view.addEventListener(name, act, { passive: false, signal });
  };

// With two fingers, Ctrl and the wheel, or "+", "-" and "0". Tells which part of the drawing's height is seen.
export function addZooming(
  view: HTMLElement,
  signal: AbortSignal,
  see: (top: number, height: number) => void,
) {
  const on = listening(view, signal);
  let scale = Number(view.style.getPropertyValue('--scale')) || 1;
  let apart = 0; // the two fingers

  const look = () => see(view.scrollTop / scale, view.clientHeight / scale);

  function zoom(factor: number, x: number, y: number) {
    const frame = view.getBoundingClientRect();
    const growth = withinScales(scale * factor) / scale;
    const left = keptAt(x - frame.left, view.scrollLeft, growth);
    const top = keptAt(y - frame.top, view.scrollTop, growth);
    scale *= growth;
    view.style.setProperty('--scale', String(scale));
    view.scrollTo(left, top);
    look();
  }

  on(['scroll'], look);

  on(['touchstart', 'touchmove', 'touchend', 'touchcancel'], event => {
    const [one, other] = event.touches;
    const before = apart;
    apart = one && other ? Math.hypot(one.clientX - other.clientX, one.clientY - other.clientY) : 0;
    if (!one || !other) return;
    if (event.cancelable) event.preventDefault();
    if (before) zoom(apart / before, (one.clientX + other.clientX) / 2, (one.clientY + other.clientY) / 2);
  });

  on(['wheel'], event => {
    if (!event.ctrlKey) return; // it comes with a trackpad's pinch, too
    event.preventDefault();
    zoom(2 ** (-event.deltaY / 200), event.clientX, event.clientY);
  });

  on(['keydown'], ({ key, ctrlKey, metaKey }) => {
    // A button that is scrolled far away is taken out, and would take the focus along.
    if (/^(Arrow|Page|Home|End)/.test(key)) view.focus({ preventScroll: true });
    const factor = { '+': 1.25, '-': 0.8, '0': 1 / scale }[key];
    if (factor && !ctrlKey && !metaKey) zoom(factor, innerWidth / 2, innerHeight / 2);
  });
}

const slack = 5; // a press may move this far
const fling = 200; // a throw goes as far as the hand would in these milliseconds

export function addMouseDragging(view: HTMLElement, signal: AbortSignal) {
  const on = listening(view, signal);
  let hand = { x: 0, y: 0, time: 0 };
  let speed = { left: 0, top: 0 };

  on(['pointerdown'], ({ clientX: x, clientY: y, timeStamp: time }) => {
    hand = { x, y, time };
    speed = { left: 0, top: 0 };
  });

  on(['pointermove'], ({ pointerType, pointerId, buttons, clientX: x, clientY: y, timeStamp: time }) => {
    if (pointerType !== 'mouse' || buttons !== 1) return;
    const [left, top, passed] = [hand.x - x, hand.y - y, time - hand.time || 1];
    if (!view.hasPointerCapture(pointerId) && Math.hypot(left, top) <= slack) return;
    view.setPointerCapture(pointerId); // so that a button under it isn't pressed
    view.scrollBy(left, top);
    hand = { x, y, time };
    speed = { left: left / passed, top: top / passed };
  });

  on(['pointerup'], ({ pointerType, timeStamp }) => {
    if (pointerType !== 'mouse' || timeStamp - hand.time > 100 || wantsStillness()) return;
    view.scrollBy({ left: speed.left * fling, top: speed.top * fling, behavior: 'smooth' });
  });
}
