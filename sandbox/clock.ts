let ahead = 0; // milliseconds between the services' clock and the machine's

export const now = () => new Date(Date.now() + ahead);

export function setClock(time?: Date) {
  ahead = time ? time.getTime() - Date.now() : 0;
}

// What happened at another time.
export function during<Result>(time: Date, work: () => Result) {
  const before = ahead;
  setClock(time);
  try {
    return work();
  } finally {
    ahead = before;
  }
}

export const minutes = 60_000;

// The clubs live by India time, which never changes for summer.
const inIndia = (time: Date) => new Date(time.getTime() + 330 * minutes).toISOString();
export const indiaDay = (time: Date) => inIndia(time).slice(0, 10);
export const indiaTime = (time: Date) => inIndia(time).slice(11, 16);
// 'Fri 21 Jun, 8:00 am'
export const indiaMoment = (time: Date) =>
  time.toLocaleString('en-GB', {
    timeZone: 'Asia/Kolkata',
    weekday: 'short',
    day: 'numeric',
    month: 'short',
    hour: 'numeric',
    minute: '2-digit',
    hour12: true,
  });

export const indiaInstant = (day: string, time: string) => new Date(`${day}T${time}:00+05:30`);

export const daysLater = (time: Date, days: number) => new Date(time.getTime() + days * 24 * 60 * minutes);
