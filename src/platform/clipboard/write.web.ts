import { setStringAsync } from 'expo-clipboard';

// A browser within another app may refuse its clipboard. The package then selects the text in a field and has that copied. But
// an open sheet takes the focus back: so the text is also given to whoever copies.
export async function write(text: string) {
  let isGiven = false;
  const give = (event: ClipboardEvent) => {
    event.clipboardData?.setData('text/plain', text);
    event.preventDefault();
    isGiven = true;
  };
  try {
    await navigator.clipboard.writeText(text);
    return true;
  } catch {
    document.addEventListener('copy', give);
    await setStringAsync(text).finally(() => document.removeEventListener('copy', give));
    return isGiven;
  }
}
