// Where the services are looked for when no setting tells: on the machine that serves the bundle.
export const servingHost = () => process.env.EXPO_PUBLIC_SANDBOX_HOST ?? 'localhost';

export const screensHaveAddresses = false;
