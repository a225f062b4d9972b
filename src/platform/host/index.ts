// Where the services are looked for when no setting tells: on the machine that serves the bundle.
export const servingHost = () => 'localhost';

export const screensHaveAddresses = false;
