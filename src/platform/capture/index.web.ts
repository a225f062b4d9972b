import { html2canvas } from 'html2canvas-pro';
import type { View } from 'react-native';

// The library copies the whole page before it draws: only the view and what holds it go along.
export async function captureView(view: View) {
  const element = view as unknown as HTMLElement;
  const canvas = await html2canvas(element, {
    scale: 3, // as sharp from a desk as from a phone
    useCORS: true,
    backgroundColor: null,
    logging: false,
    ignoreElements: other =>
      document.body.contains(other) && !other.contains(element) && !element.contains(other),
    async onclone(copy, card) {
      document.fonts.forEach(font => copy.fonts.add(font)); // a script has added them, and the copy runs none
      await Promise.all([...card.querySelectorAll('img')].map(drawWhole));
    },
  });
  const type = 'image/png';
  const picture = await new Promise<Blob | null>(resolve => canvas.toBlob(resolve, type));
  if (!picture) throw new Error('The view has no picture');
  return new File([picture], 'card.png', { type });
}

// The library cuts pictures to their place. Of an SVG without a size that leaves a corner, unless it is drawn before.
async function drawWhole(image: HTMLImageElement) {
  const picture = new Image();
  picture.crossOrigin = 'anonymous';
  picture.src = image.src;
  const isThere = await picture.decode().then(
    () => true,
    () => false,
  );
  if (!isThere) return;
  const drawn = document.createElement('canvas');
  drawn.width = picture.naturalWidth;
  drawn.height = picture.naturalHeight;
  drawn.getContext('2d')?.drawImage(picture, 0, 0, drawn.width, drawn.height);
  drawn.style.cssText = image.style.cssText;
  image.replaceWith(drawn);
}
