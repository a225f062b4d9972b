// A picked file as a multipart form takes it: in a browser the file, on a phone where it lies.
export type FormFile = File | { name: string; type: string; uri: string };

// What isn't given is left out; a list becomes one part for each of its entries.
export function form(parts: Record<string, string | FormFile | (string | FormFile)[] | undefined>) {
  const body = new FormData();
  for (const [name, part] of Object.entries(parts)) {
    for (const value of [part ?? []].flat()) body.append(name, value as string | File);
  }
  return body;
}
