// A build names its first script for what is in it. In development that has another name.
const firstScript = /\/_expo\/static\/js\/web\/index-\w+\.js/;

// A new build takes the old one's files away, also those that this page has not fetched yet.
export async function fetchUpdate() {
  const page = await fetch('/', { cache: 'no-store' })
    .then(answer => answer.text())
    .catch(() => '');
  const newest = firstScript.exec(page)?.[0];
  return newest && !document.querySelector(`script[src="${newest}"]`) ? newest : undefined;
}

export const restartUpdated = async () => location.reload();
