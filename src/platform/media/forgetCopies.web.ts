// A browser makes no copies.
export const forgetCopy = (_uri: string) => {};
export const forgetCopies = () => {};
