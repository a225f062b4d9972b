// Whatever it was, it becomes a JPEG: the feed takes no drawings.
export async function fetchPicture(address: string) {
  const picture = new Image();
  picture.crossOrigin = 'anonymous';
  picture.src = address;
  await picture.decode();
  const canvas = new OffscreenCanvas(picture.naturalWidth, picture.naturalHeight);
  canvas.getContext('2d')?.drawImage(picture, 0, 0);
  const type = 'image/jpeg';
  return new File([await canvas.convertToBlob({ type })], 'share.jpg', { type });
}
