import { userWith } from './people.ts';
import { serversFor } from './server.ts';
import { operations } from './services/index.ts';
import { startSession } from './sessions.ts';

const servers = serversFor(operations);

interface Answer<Data> {
  status: number;
  code: string;
  data: Data;
  result: Data;
}

// A player with a session, who asks the services.
export function player(mobile: string) {
  const user = userWith(mobile)!;
  const headers = { authorization: `Bearer ${startSession(user._id)}`, 'content-type': 'application/json' };
  const ask = async <Data>(call: string, payload?: object): Promise<Answer<Data>> => {
    const [method, port, path] = call.split(' ') as ['GET', 3001 | 3003, string];
    const { statusCode, body } = await servers[port].inject({
      method,
      url: `/vantor/api/${path}`,
      headers,
      payload,
    });
    return { ...JSON.parse(body), status: statusCode };
  };
  return { id: user._id, ask };
}
