import interRegular from '@expo-google-fonts/inter/400Regular/Inter_400Regular.ttf';
import interBold from '@expo-google-fonts/inter/700Bold/Inter_700Bold.ttf';

import { forgetPdfs } from './ownPdfs';

export const canPrint = true;
export const pageMargin = '0';

// The letters that a PDF has by itself lack "₹": Inter has it.
const fonts = [
  { address: interRegular, style: 'normal', weight: 400 },
  { address: interBold, style: 'bold', weight: 700 },
];

const withFonts = (html: string) =>
  html.replace(
    '<style>',
    `<style>${fonts
      .map(
        ({ address, weight }) =>
          `@font-face { font-family: Inter; font-weight: ${weight}; src: url(${new URL(address, location.href)}) }`,
      )
      .join('')}`,
  );

// A PDF leaves out letters that its fonts lack, as those of a name in Hindi. The browser can write them all: such a page is
// drawn as dots.
const beyondInter =
  /[^\p{Script=Latin}\p{Script=Greek}\p{Script=Cyrillic}\p{Script=Common}\p{Script=Inherited}]|\p{Extended_Pictographic}/u;

const screenWidth = 794; // of an A4 page
const paperWidth = 595;

export async function savePdf(html: string, name: string) {
  const [{ jsPDF }, { default: html2canvas }] = await Promise.all([
    import('jspdf'),
    import('html2canvas-pro'),
  ]);
  const pdf = new jsPDF({ unit: 'pt', format: 'a4', compress: true });
  const page = await pageOf(withFonts(html));

  if (beyondInter.test(page.textContent)) {
    page.style.cssText = `position: fixed; top: 0; left: 0; z-index: -1; width: ${screenWidth}px`;
    document.body.append(page);
    const drawing = html2canvas(page, { logging: false, windowWidth: screenWidth, scale: sharpness });
    const dots = await drawing.finally(() => page.remove());
    pdf.addImage(dots, 'JPEG', 0, 0, paperWidth, (paperWidth / dots.width) * dots.height);
  } else {
    Object.assign(globalThis, { html2canvas }); // where jsPDF looks for it
    for (const { address, style } of fonts) {
      pdf.addFileToVFS(`${style}.ttf`, await lettersOf(address));
      pdf.addFont(`${style}.ttf`, 'Inter', style);
    }
    await pdf.html(page, {
      width: paperWidth,
      windowWidth: screenWidth,
      html2canvas: { logging: false },
    });
  }
  pdf.save(`${name}.pdf`);
}

async function lettersOf(address: string) {
  const response = await fetch(address);
  let text = '';
  for (const byte of new Uint8Array(await response.arrayBuffer())) text += String.fromCharCode(byte);
  return btoa(text);
}

// The page as an element, its drawings as dots: a PDF takes no SVG.
async function pageOf(html: string) {
  const parsed = new DOMParser().parseFromString(html, 'text/html').documentElement;
  const page = document.createElement('div');
  // A copy: Safari loads no picture that has moved here from the parsed page.
  page.append(...document.importNode(parsed, true).querySelectorAll('style, body > *'));
  await Promise.all([...page.querySelectorAll('img')].map(drawDots));
  return page;
}

const sharpness = 3; // dots for each point

// On white, like the paper: a JPEG has no transparency, and takes a hundredth of the room.
async function drawDots(image: HTMLImageElement) {
  await image.decode();
  const canvas = document.createElement('canvas');
  canvas.width = image.naturalWidth * sharpness;
  canvas.height = image.naturalHeight * sharpness;
  const dots = canvas.getContext('2d')!;
  dots.fillStyle = 'white';
  dots.fillRect(0, 0, canvas.width, canvas.height);
  dots.drawImage(image, 0, 0, canvas.width, canvas.height);
  image.src = canvas.toDataURL('image/jpeg', 0.95);
}

const asPdf = (bytes: Uint8Array<ArrayBuffer>, name: string) =>
  new File([bytes], `${name}.pdf`, { type: 'application/pdf' });

// A browser that can't share a file keeps it instead.
export async function sharePdf(bytes: Uint8Array<ArrayBuffer>, name: string) {
  const shared = { title: 'Sharing PDF', text: 'Please check this PDF.', files: [asPdf(bytes, name)] };
  const keep = () => void keepPdf(bytes, name);
  if (navigator.canShare?.(shared))
    await navigator.share(shared).catch(({ name }) => name === 'AbortError' || keep());
  else keep();
}

export async function keepPdf(bytes: Uint8Array<ArrayBuffer>, name: string) {
  const file = asPdf(bytes, name);
  const href = URL.createObjectURL(file);
  Object.assign(document.createElement('a'), { href, download: file.name }).click();
  setTimeout(() => URL.revokeObjectURL(href), 60_000);
  return true;
}

// In a frame of its own, or the whole app would be printed. It stays until the next one or the logout: an iPhone says that it
// has printed once it shows the preview, and prints later.
export async function printPage(html: string) {
  forgetPdfs();
  const frame = document.createElement('iframe');
  frame.id = 'printed';
  frame.inert = true;
  frame.srcdoc = withFonts(html);
  frame.style.cssText = 'position: fixed; width: 0; height: 0; border: 0';
  await new Promise(resolve => {
    frame.onload = resolve;
    document.body.append(frame);
  });
  const page = frame.contentWindow!;
  await page.document.fonts.ready;
  page.print();
}
