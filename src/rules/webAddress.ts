// Texts from others become addresses only when they really are some: with one of these schemes, and never a script.
const web = ['https:', 'http:'];
const stores = ['market:', 'itms-apps:', 'itms-appss:'];

function addressWith(schemes: string[], text: string | null | undefined) {
  try {
    const url = new URL(text ?? '');
    return schemes.includes(url.protocol) ? url.href : undefined;
  } catch {
    return undefined;
  }
}

export const webAddress = (text: string | null | undefined) => addressWith(web, text);
export const secureAddress = (text: string | null | undefined) => addressWith(['https:'], text);
export const webOrStoreAddress = (text: string | null | undefined) => addressWith([...web, ...stores], text);
