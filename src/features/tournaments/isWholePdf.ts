const textOf = (bytes: Uint8Array) => String.fromCharCode(...bytes);

// Not another page, and not the half of one. Some write a few bytes more after the mark at its end.
export const isWholePdf = (bytes: Uint8Array) =>
  textOf(bytes.subarray(0, 5)) === '%PDF-' && textOf(bytes.subarray(-1024)).includes('%%EOF');
