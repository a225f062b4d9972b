// Public services that aren't the operator's: they get no token, and their silence says nothing about Quillo's own.
export async function askOutside<Answer>(url: string, longestWait = 15_000): Promise<Answer> {
  const patience = new AbortController();
  const timer = setTimeout(() => patience.abort(), longestWait);
  try {
    const response = await fetch(url, { signal: patience.signal });
    if (!response.ok) throw new Error(`${response.status} from ${new URL(url).host}`);
    return (await response.json()) as Answer;
  } finally {
    clearTimeout(timer);
  }
}
