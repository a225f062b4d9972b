import { QueryClient } from '@tanstack/react-query';

// What the services answered. Left to itself the library keeps requests made offline and sends them later:
// here a request goes out now or fails now, and nothing is sent twice.
export const answers = new QueryClient({
  defaultOptions: {
    queries: { networkMode: 'always', retry: false, refetchOnWindowFocus: false, refetchOnReconnect: false },
    mutations: { networkMode: 'always', retry: false },
  },
});
