import dayjs from 'dayjs';
import relativeTime from 'dayjs/plugin/relativeTime';

dayjs.extend(relativeTime);

// "2 hours ago", from a date text or from milliseconds. Nothing for a time that is missing or can't be read.
export function convertTimestamp(time: string | number | undefined) {
  const then = dayjs(/^\d+$/.test(String(time)) ? Number(time) : time);
  if (!time || !then.isValid()) return '';
  // The service's clock may be a little ahead of the phone's.
  return then.diff(undefined, 'second') > 0 && then.diff(undefined, 'minute') < 1
    ? dayjs().fromNow()
    : then.fromNow();
}
