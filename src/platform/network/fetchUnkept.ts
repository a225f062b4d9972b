type Request = RequestInit & { headers?: Record<string, string> };

// The answer leaves no copy on the device. Expo's `fetch` knows no `cache`: Android goes by this header, and an iPhone's
// cache has no room on its disk (app.config.js).
export const fetchUnkept = (address: string, { headers, ...request }: Request) =>
  fetch(address, { ...request, headers: { ...headers, 'Cache-Control': 'no-store' } });
