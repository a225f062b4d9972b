export async function fetchPicture(address: string) {
  const response = await fetch(address);
  if (!response.ok) throw new Error(`The picture answered ${response.status}`);
  const picture = await response.blob();
  return new File([picture], 'share.jpg', { type: picture.type });
}
