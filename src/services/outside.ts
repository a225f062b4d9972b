import { fetchUnkept } from '../platform/network/fetchUnkept';

// Public services that aren't the operator's: they get no token, and their silence says nothing about Quillo's own.
// With a body the question is posted.
export async function askOutside<Answer>(url: string, longestWait = 15_000, body?: object): Promise<Answer> {
  const patience = new AbortController();
  const timer = setTimeout(() => patience.abort(), longestWait);
  try {
    const response = await fetchUnkept(url, { signal: patience.signal, ...(body && posted(body)) });
    if (!response.ok) throw new Error(`${response.status} from ${new URL(url).host}`);
    return (await response.json()) as Answer;
  } finally {
    clearTimeout(timer);
  }
}

const posted = (body: object) => ({
  method: 'POST',
  headers: { accept: 'application/json', 'Content-Type': 'application/json' },
  body: JSON.stringify(body),
});
