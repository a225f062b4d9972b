/**
 * Turns what lies at an address, or bytes already read, into a File for a form, reading addresses
 * with fetch.
 */
export async function asFile(uri: string, name: string, type: string) {
  const response = await fetch(uri);
  return new File([await response.blob()], name, { type });
}

export const bytesAt = async (uri: string) => new Uint8Array(await (await fetch(uri)).arrayBuffer());

export const fileOf = async (bytes: Uint8Array<ArrayBuffer>, name: string, type: string) =>
  new File([bytes], name, { type });
