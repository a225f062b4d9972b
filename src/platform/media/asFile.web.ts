export async function asFile(uri: string, name: string, type: string) {
  const response = await fetch(uri);
  return new File([await response.blob()], name, { type });
}
