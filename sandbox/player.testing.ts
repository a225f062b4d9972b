/*
 * Gives a test a signed-in player whose `ask` runs requests against the sandbox's operations by
 * injection, without a network port. The session is started directly, so no login code is needed.
 */
import { userWith } from './people.ts';
import { serversFor } from './server.ts';
import { operations } from './services/index.ts';
import { startSession } from './sessions.ts';

const servers = serversFor(operations);

interface Answer<Data> {
  status: number;
  code: string;
  message: string;
  text: string; // as it came: a file has no more
  data: Data;
  result: Data;
}

// A player with a session, who asks the services.
export function player(mobile: string) {
  // The number must belong to somebody in the world, so the world has to be built first.
  const user = userWith(mobile)!;
  const headers = { authorization: `Bearer ${startSession(user._id)}`, 'content-type': 'application/json' };
  const ask = async <Data>(call: string, payload?: object): Promise<Answer<Data>> => {
    // A call reads like "GET 3001 chat/list": split at spaces, so the path may hold none. Port
    // 8000 takes the path as it is, the others put the API's prefix before it.
    const [method, port, path] = call.split(' ') as ['GET', '3001' | '3003' | '8000', string];
    const {
      statusCode,
      body,
      headers: told,
    } = await servers[port].inject({
      method,
      url: port === '8000' ? `/${path}` : `/vantor/api/${path}`,
      headers,
      payload,
    });
    const isJson = String(told['content-type']).includes('json');
    // The HTTP status comes after the parsed body and wins over a `status` in it. An answer that
    // is not JSON has just `status` and `text`.
    return { ...(isJson && JSON.parse(body)), status: statusCode, text: body };
  };
  return { id: user._id, ask };
}
