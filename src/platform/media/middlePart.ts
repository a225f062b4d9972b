export interface Size {
  width: number;
  height: number;
}

// The largest part of a picture that has the given shape. In whole pixels: phones refuse one that is a hair too large.
export function middlePart(picture: Size, shape: Size) {
  const width = Math.min(picture.width, Math.floor((picture.height * shape.width) / shape.height));
  const height = Math.min(picture.height, Math.floor((picture.width * shape.height) / shape.width));
  return {
    originX: Math.floor((picture.width - width) / 2),
    originY: Math.floor((picture.height - height) / 2),
    width,
    height,
  };
}
