// A browser hands PDFs over without keeping them. Only the page that was printed last is still there.
export const forgetPdfs = () => document.querySelector('#printed')?.remove();
