import { QueryClient } from '@tanstack/react-query';

// What the services answered. Left to itself the library keeps requests made offline and sends them later:
// here a request goes out now or fails now, and nothing is sent twice. Answers stay until the session ends, so that a
// screen shows its last content at once, however long ago it was left.
export const answers = new QueryClient({
  defaultOptions: {
    queries: {
      networkMode: 'always',
      retry: false,
      staleTime: -Infinity, // with 0, an answer would stay new until a clock that was put back has caught up
      refetchOnWindowFocus: false,
      refetchOnReconnect: false,
      gcTime: Infinity,
    },
    mutations: { networkMode: 'always', retry: false },
  },
});
