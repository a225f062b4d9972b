// What lies at an address on the phone, as a multipart form takes it. It stays on the disk until it is sent.
export const asFile = async (uri: string, name: string, type: string) => ({ name, type, uri });
