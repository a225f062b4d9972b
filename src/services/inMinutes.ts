// A stored court may tell its times with seconds, '19:00:00'. In the app they read as in the club's grid: '19:00'.
const clocks = ['start_time', 'end_time', 'startTime', 'endTime'];

export const inMinutes =
  <Body, Answer>(read: (body: Body) => Answer) =>
  (body: Body) =>
    shorten(read(body));

function shorten<Part>(part: Part): Part {
  if (Array.isArray(part)) return part.map(shorten) as Part;
  if (!part || typeof part !== 'object') return part;
  const fields = Object.entries(part).map(([name, value]) =>
    clocks.includes(name) && typeof value === 'string'
      ? [name, value.replace(/^(\d\d:\d\d):\d\d$/, '$1')]
      : [name, shorten(value)],
  );
  return Object.fromEntries(fields) as Part;
}
