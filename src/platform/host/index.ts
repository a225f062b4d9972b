// Where the services are looked for when no setting tells: on the machine that serves the bundle.
export const servingHost = () => process.env.EXPO_PUBLIC_SANDBOX_HOST ?? 'localhost';

export const screensHaveAddresses = false;

// A phone runs the app once, and keeps no address that would lead back to where it was.
export const hearOtherWindows = (_saved: () => void) => {};
export const startOver = () => {};
export const keptInWindow = (_name: string): string | null => null;
export const keepInWindow = (_name: string, _text: string) => {};
export const alone = (_name: string, work: () => void | Promise<void>) => Promise.resolve().then(work);
