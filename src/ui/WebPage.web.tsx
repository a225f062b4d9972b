import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';

import type { WebPageProps } from './WebPage';

// The frame's steps stand in the browser's own history, among those of the app. Only its own may be taken here.
export function WebPage({ title, address, onFail, ref }: WebPageProps) {
  const steps = useRef({ at: -1, last: -1, isStepping: false });
  const [found, setFound] = useState<string>();
  const fail = useEffectEvent(onFail);

  useEffect(() => {
    let isWanted = true;
    isThere(address).then(answer => isWanted && (answer ? setFound(address) : fail()));
    return () => void (isWanted = false);
  }, [address]);

  function loaded() {
    const { at, isStepping } = steps.current;
    steps.current = isStepping
      ? { ...steps.current, isStepping: false }
      : { at: at + 1, last: at + 1, isStepping: false };
  }

  function step(by: -1 | 1) {
    const at = steps.current.at + by;
    if (at < 0 || at > steps.current.last) return;
    steps.current = { ...steps.current, at, isStepping: true };
    history.go(by);
  }

  useImperativeHandle(ref, () => ({ goBack: () => step(-1), goForward: () => step(1) }));

  if (found !== address) return null;
  return <iframe title={title} src={address} onLoad={loaded} style={{ flex: 1, border: 0 }} />;
}

// A frame never tells that it failed. Of a site that lets no other one read its answers, only silence is known to be a failure.
const isThere = (address: string) =>
  fetch(address)
    .then(({ ok }) => ok)
    .catch(() => fetch(address, { mode: 'no-cors' }).then(() => true))
    .catch(() => false);
