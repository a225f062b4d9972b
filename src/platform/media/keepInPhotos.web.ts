// A page can't add to the phone's photos.
export const keepInPhotos = async (_uri: string) => {};
