import { savedSession, savedUnder } from '../e2e/session.mjs';

// A page at a phone's size with an empty cache, signed in if it has a `mobile`.
export async function openPhone(browser, host, { mobile } = {}) {
  const page = await browser.newPage({
    baseURL: `http://${host}:8080`,
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    isMobile: true,
    bypassCSP: true, // measurements look for what shows by `eval`
  });
  if (mobile) {
    const session = [savedUnder, await savedSession(host, mobile)];
    await page.addInitScript(([key, text]) => localStorage.setItem(key, text), session);
  }
  const devtools = await page.context().newCDPSession(page);
  return {
    page,
    devtools,
    slowCpu: (rate = 4) => devtools.send('Emulation.setCPUThrottlingRate', { rate }),
    // 9 Mbit/s, 60 ms
    async slowNetwork() {
      await devtools.send('Network.enable');
      const bytes = 9e6 / 8;
      await devtools.send('Network.emulateNetworkConditions', {
        offline: false,
        latency: 60,
        downloadThroughput: bytes,
        uploadThroughput: bytes,
      });
    },
  };
}
