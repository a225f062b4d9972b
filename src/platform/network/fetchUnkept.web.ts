// The answer leaves no copy on the device. A header would need each service's leave.
export const fetchUnkept = (address: string, request: RequestInit) =>
  fetch(address, { ...request, cache: 'no-store' });
