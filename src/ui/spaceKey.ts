// Phones have no such key to care for.
export const hearSpaceKey = () => {};
