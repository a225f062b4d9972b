// What lies at an address on the phone, as a multipart form takes it.
export const asFile = async (uri: string, name: string, type: string) => ({ uri, name, type });
