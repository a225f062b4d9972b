import { useSyncExternalStore } from 'react';

const minute = 60_000;
const longestWait = 10_000; // a clock that was put right is noticed soon

let now = Date.now();

// The same for all who look within a minute.
function read() {
  const time = Date.now();
  if (Math.floor(time / minute) !== Math.floor(now / minute)) now = time;
  return now;
}

function follow(look: () => void) {
  let timer: ReturnType<typeof setTimeout>;
  const wait = () => {
    timer = setTimeout(
      () => {
        look();
        wait();
      },
      Math.min(longestWait, minute - (Date.now() % minute) + 1),
    );
  };
  wait();
  return () => clearTimeout(timer);
}

// The running clock. What comes, goes or changes with the hour is drawn again at the full minute.
export const useNow = () => useSyncExternalStore(follow, read);
