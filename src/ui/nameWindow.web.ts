/**
 * Puts the given name into the title of the browser's tab.
 */
export const nameWindow = (name: string) => void (document.title = name);
