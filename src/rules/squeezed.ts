// A name is found, or known again, however its blanks and capitals are typed.
export const squeezed = (text?: string | null) => (text ?? '').replace(/\s/g, '').toLowerCase();
