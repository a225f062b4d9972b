// A phone writes no page's name over the app.
export const nameWindow = (_name: string) => {};
