// A browser within another app may refuse its clipboard. The old way copies what is selected, and an open sheet lets nothing
// be selected: but it asks for the text first.
export async function write(text: string) {
  try {
    await navigator.clipboard.writeText(text);
    return true;
  } catch {
    return giveWhenAsked(text);
  }
}

function giveWhenAsked(text: string) {
  let isGiven = false;
  const give = (event: ClipboardEvent) => {
    event.clipboardData?.setData('text/plain', text);
    event.preventDefault();
    isGiven = true;
  };
  document.addEventListener('copy', give);
  document.execCommand('copy');
  document.removeEventListener('copy', give);
  return isGiven;
}
