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
  });
  const type = 'image/png';
  const picture = await new Promise<Blob | null>(resolve => canvas.toBlob(resolve, type));
  if (!picture) throw new Error('The view has no picture');
  return new File([picture], 'card.png', { type });
}
