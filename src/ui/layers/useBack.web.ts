import { StackActions } from '@react-navigation/native';
import { useEffect, useEffectEvent, useId } from 'react';

import { navigation, pageInUse } from './navigation';

// While a layer is open, an empty transparent route named "Layer" stands on the root stack, so that the browser's Back
// closes the layer, and it never stays over another page than the one it was opened on.
const openIds = new Set<string>();

let waiting: (() => void)[] | undefined; // changes of pages, until the layers' routes have gone

const root = () => (navigation.isReady() ? navigation.getRootState() : undefined);
const layers = () => root()?.routes.filter(({ name }) => name === 'Layer') ?? [];
const idOf = ({ params }: { params?: object }) => (params as { id: string }).id;

const stand = (id: string, isOfPage?: boolean) =>
  navigation.dispatch(StackActions.push('Layer', { id, isOfPage }));

// Takes one away, whatever lies above it. After signing out it can be the only route left.
function remove({ key }: { key: string }) {
  const stack = root();
  navigation.dispatch(
    stack?.routes.length === 1
      ? StackActions.replace(String(stack.routeNames[0]))
      : { ...StackActions.pop(), source: key, target: stack?.key },
  );
}

// The browser's Forward brings back the route of a layer that has closed, and it would lie over the page unseen.
const sweep = () =>
  layers()
    .filter(layer => !openIds.has(idOf(layer)))
    .forEach(remove);
navigation.addListener('state', sweep);

// With `isOfPage` it is a state of the page itself, which stays in use.
export function useBack(isOpen: boolean, onClose?: () => void, { isOfPage }: { isOfPage?: boolean } = {}) {
  const id = useId();
  const follow = useEffectEvent((page?: string) => {
    const isGone = !layers().some(layer => idOf(layer) === id);
    const hasMoved = page !== undefined && !pageInUse().includes(page);
    if (onClose && (isGone || hasMoved)) onClose();
    else if (isGone && !hasMoved && !waiting) stand(id, isOfPage); // or its route would take the change for itself
  });

  useEffect(() => {
    if (!isOpen || !navigation.isReady()) return;
    const page = pageInUse().at(-1);
    openIds.add(id);
    stand(id, isOfPage);
    const stop = navigation.addListener('state', () => follow(page));
    return () => {
      stop();
      openIds.delete(id);
      sweep();
    };
  }, [isOpen, id, isOfPage]);
}

// Leaves the page, and whatever lies over it. The browser's history must have heard of the closed layers before it hears
// of the new page, or Back would later skip the page that is left.
export function leavePage(go: () => void) {
  if (waiting) return void waiting.push(go);
  const open = layers();
  if (open.length === 0) return go();
  waiting = [go];
  onceHeard(() => {
    const steps = waiting;
    waiting = undefined;
    steps?.forEach(step => step());
  });
  open.forEach(remove);
}

function onceHeard(go: () => void, later: (go: () => void) => unknown = setTimeout) {
  const stop = navigation.addListener('state', () => {
    stop();
    later(go);
  });
}

// A page has refused to go. After the browser's own Back the navigation now steps forward again, and a layer that
// opened before that would get the wrong place in the history.
export const onceStayed = () =>
  new Promise<void>(done => {
    if (window.event?.type !== 'popstate') return done();
    addEventListener('popstate', () => setTimeout(done), { once: true });
    setTimeout(done, 500);
  });

// A page opened by its address has no entry for what lies below it, until the first page of its tab has shown.
let hasStart = false;

function lookForStart() {
  let stack = root();
  for (let inner = stack; inner; inner = inner.routes[inner.index]?.state as typeof stack) stack = inner;
  hasStart ||= stack?.index === 0;
}
navigation.addListener('ready', lookForStart);
navigation.addListener('state', lookForStart);

// Two changes at once are one for the browser's history. Without a start it would keep nothing to go back to.
export function oneByOne(first: () => void, second: () => void) {
  if (hasStart) {
    first();
    second();
  } else {
    onceHeard(second);
    first();
  }
}

// Two steps for the browser's history too: its Back leads from the second to the first. Nothing is drawn between them.
export function stepByStep(first: () => void, second: () => void) {
  onceHeard(second, queueMicrotask);
  first();
}
