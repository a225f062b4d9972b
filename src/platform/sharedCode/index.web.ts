const link = () => document.querySelector<HTMLLinkElement>('#shared-code');

const metro = globalThis as { __loadBundleAsync?: (address: string) => Promise<void> };

// What several doors share is no part of the start (scripts/page.mjs). No door may run before it: Metro would remember
// the failed module, and every later try would fail too.
export function loadSharedCodeWithFirstDoor() {
  const shared = link()?.href;
  const load = metro.__loadBundleAsync;
  if (!shared || !load) return;
  let isThere = false;
  metro.__loadBundleAsync = async address => {
    // Both files travel at once. The door is then taken from the browser's cache.
    if (!isThere) await Promise.all([load(shared), fetch(address).then(answer => answer.blob())]);
    isThere = true;
    await load(address);
  };
}

// Once the first screen stands: before that it would take the start's share of a slow network.
export function fetchSharedCode() {
  link()?.setAttribute('rel', 'prefetch');
}
