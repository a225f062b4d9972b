// The page's own computing while something is done, in ms, with the CPU slowed four times: a busy machine changes little.
export async function workOf({ devtools, slowCpu }, act) {
  const worked = async () =>
    (await devtools.send('Performance.getMetrics')).metrics.find(({ name }) => name === 'TaskDuration').value;
  await devtools.send('Performance.enable', { timeDomain: 'threadTicks' });
  await slowCpu();
  const before = await worked();
  await act();
  const work = ((await worked()) - before) * 1000;
  await slowCpu(1);
  await devtools.send('Performance.disable');
  return work;
}

// What is long may cost hardly more than what is short. Each is a pair of its number of rows and its time.
export function tellRatio(what, [many, long], [few, short], most = 1.2) {
  const times = `${long.toFixed(1)} ms with ${many}, ${short.toFixed(1)} ms with ${few}`;
  console.log(`${what}: ${times}: ${(long / short).toFixed(2)} times (at most ${most})`);
  if (long / short > most) process.exitCode = 1;
}
