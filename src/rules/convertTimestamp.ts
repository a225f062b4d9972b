import dayjs from 'dayjs';
import relativeTime from 'dayjs/plugin/relativeTime';

dayjs.extend(relativeTime);

// "2 hours ago", from a date text or from milliseconds. Nothing for a time that is missing or can't be read. What has
// happened lies in no future, however slow the phone's clock is.
export function convertTimestamp(time: string | number | undefined, now: number) {
  const then = dayjs(/^\d+$/.test(String(time)) ? Number(time) : time);
  return time && then.isValid() ? dayjs(Math.min(then.valueOf(), now)).from(now) : '';
}
