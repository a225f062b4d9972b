// The feed after a refresh: the posts down to the reader's place stay as they stand, so that nothing moves. New ones among
// them wait until the reader is back at the top.
export function steady(ids: string[], read: string[]) {
  if (read.length === 0) return ids;
  const isRead = new Set(read);
  return [...read, ...ids.slice(ids.findLastIndex(id => isRead.has(id)) + 1)];
}
