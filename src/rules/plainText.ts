// The words of a formatted text, each paragraph on a line of its own.
export const plainText = (html: string) =>
  html
    .replace(/<(style|script|title)\b.*?<\/\1>|\s+/gis, ' ')
    .replace(/<\/?(p|div|br|li|tr|h\d)\b[^>]*>/gi, '\n')
    .replace(/<[^>]*>/g, '')
    .replace(/\s*\n\s*/g, '\n')
    .trim();
