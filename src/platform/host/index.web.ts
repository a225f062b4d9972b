export const servingHost = () => process.env.EXPO_PUBLIC_SANDBOX_HOST ?? location.hostname;

export const screensHaveAddresses = true;

// Each window of the browser runs the app, and all of them save to one place.
export const hearOtherWindows = (saved: () => void) => addEventListener('storage', saved);
export const startOver = () => location.replace('/');

// What a window keeps for itself outlasts its reload.
export const keptInWindow = (name: string) => ofWindow()?.getItem(name) ?? null;
export const keepInWindow = (name: string, text: string) => ofWindow()?.setItem(name, text);

// A browser that may keep nothing throws.
function ofWindow() {
  try {
    return sessionStorage;
  } catch {
    return undefined;
  }
}

// Of all windows only one at a time does the work of this name. One that has closed holds up nobody.
export const alone = (name: string, work: () => void | Promise<void>): Promise<void> =>
  'locks' in navigator ? navigator.locks.request(name, work) : Promise.resolve().then(work);
