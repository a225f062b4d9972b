export const servingHost = () => process.env.EXPO_PUBLIC_SANDBOX_HOST ?? location.hostname;

export const screensHaveAddresses = true;

// Each window of the browser runs the app, and all of them save to one place.
export const hearOtherWindows = (saved: () => void) => addEventListener('storage', saved);
export const startOver = () => location.replace('/');
