import { useEffect, useState } from 'react';

// Goes by the clock, so that the time spent in another app counts too.
export function useCountdown(length: number) {
  const [end, setEnd] = useState(() => Date.now() + length * 1000);
  const [now, setNow] = useState(Date.now);
  const seconds = Math.max(0, Math.ceil((end - now) / 1000));
  const isOver = seconds === 0;

  useEffect(() => {
    if (isOver) return;
    const timer = setInterval(() => setNow(Date.now()), 250);
    return () => clearInterval(timer);
  }, [isOver]);

  function restart() {
    setNow(Date.now());
    setEnd(Date.now() + length * 1000);
  }

  return { seconds, restart };
}
