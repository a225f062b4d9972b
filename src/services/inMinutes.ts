// A stored court may tell its times with seconds, '19:00:00'. In the app they read as in the club's grid: '19:00'.
const clocks = ['start_time', 'end_time', 'startTime', 'endTime'];

export const inMinutes =
  <Body, Answer>(read: (body: Body) => Answer) =>
  (body: Body) => {
    shorten(body);
    return read(body);
  };

// In place: a copy of a long list takes far longer.
function shorten(part: unknown) {
  if (!part || typeof part !== 'object') return;
  const fields = part as Record<string, unknown>;
  for (const name of Object.keys(fields)) {
    const value = fields[name];
    if (typeof value !== 'string') shorten(value);
    else if (clocks.includes(name)) fields[name] = value.replace(/^(\d\d:\d\d):\d\d$/, '$1');
  }
}
