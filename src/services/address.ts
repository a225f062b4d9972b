// The one place where addresses are made: whatever is put into a path or a query is encoded here.
export type Query = Record<string, string | number | boolean | null | undefined>;

// path`facilities/get-by-id/${clubId}`
export const path = (texts: TemplateStringsArray, ...values: (string | number | undefined)[]) =>
  texts.reduce((address, text, at) => address + encodeURIComponent(String(values[at - 1])) + text);

// A value that the caller leaves out is sent as the text "undefined", which the services read as absent.
export const queryText = (query: Query = {}) =>
  Object.entries(query)
    .map(([key, value]) => `${key}=${encodeURIComponent(String(value))}`)
    .join('&');

export function address(base: string, path: string, query?: Query) {
  // No encoding keeps an id of dots inside its folder.
  if (/(^|\/)\.\.?(\/|$)/.test(path)) throw new Error(`"${path}" leaves its folder`);
  return base + path + (query && Object.keys(query).length ? `?${queryText(query)}` : '');
}

// For searches that leave out what isn't asked for.
export const given = (query: Query): Query =>
  Object.fromEntries(
    Object.entries(query).filter(
      ([, value]) => value !== undefined && value !== null && value !== '' && value !== 0,
    ),
  );

export interface Near {
  latitude: number | string;
  longitude: number | string;
}

// Without a place the whole country is meant.
export const near = (place?: Near) => ({ lat: place?.latitude, lon: place?.longitude });
