export const servingHost = () => location.hostname;

export const screensHaveAddresses = true;
