// A browser hands PDFs over without keeping them.
export function forgetPdfs() {}
