export const servingHost = () => process.env.EXPO_PUBLIC_SANDBOX_HOST ?? location.hostname;

export const screensHaveAddresses = true;
