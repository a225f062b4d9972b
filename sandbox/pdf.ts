import { createRequire } from 'node:module';

import { Content } from './operation.ts';

interface Table {
  title: string;
  subtitle: string;
  columns: [head: string, share: number][]; // of the page's width
  rows: (string | number)[][];
}

// In points.
const margin = 36;
const line = 12;
const padding = 4;

// The fonts that every reader has know no other letters.
const printable = (text: string | number) => String(text).replace(/[^ -~\u00a0-\u00ff‘’“”–—…]/gu, '?');

// On as many pages as it takes, each with the heads of the columns. A long text wraps in its cell.
export function tablePdf({ title, subtitle, columns, rows }: Table) {
  // Fetched with the first file: most runs of the sandbox make none.
  const { jsPDF } = createRequire(import.meta.url)('jspdf') as typeof import('jspdf');
  const pdf = new jsPDF({ unit: 'pt', format: 'a4', orientation: 'landscape' });
  const width = pdf.internal.pageSize.getWidth() - 2 * margin;
  const bottom = pdf.internal.pageSize.getHeight() - margin;
  const shares = columns.reduce((sum, [, share]) => sum + share, 0);
  const widths = columns.map(([, share]) => (width * share) / shares);
  const heads = columns.map(([head]) => head);
  const wrapped = (text: string | number, within: number): string[] =>
    pdf.splitTextToSize(printable(text), within - 2 * padding);
  let top = margin;

  function heading(text: string, size: number) {
    pdf.setFontSize(size);
    const lines = wrapped(text, width);
    pdf.text(lines, margin + padding, top, { baseline: 'top' });
    top += lines.length * size * 1.15 + 2 * padding;
  }

  function row(texts: (string | number)[]) {
    pdf.setFont('helvetica', texts === heads ? 'bold' : 'normal').setFontSize(10);
    const cells = widths.map((within, at) => ({ within, lines: wrapped(texts[at] ?? '', within) }));
    const height = Math.max(...cells.map(({ lines }) => lines.length)) * line + 2 * padding;
    if (top + height > bottom) {
      pdf.addPage();
      top = margin;
      row(heads);
      pdf.setFont('helvetica', 'normal');
    }
    let left = margin;
    for (const { within, lines } of cells) {
      pdf.text(lines, left + padding, top + padding, { baseline: 'top' });
      left += within;
    }
    top += height;
    pdf.setDrawColor(190).line(margin, top, margin + width, top);
  }

  heading(title, 18);
  heading(subtitle, 12);
  [heads, ...rows].forEach(row);
  return new Content('application/pdf', new Uint8Array(pdf.output('arraybuffer')));
}
