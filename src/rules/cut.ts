// An emoji counts as one letter, and stays whole.
export const firstLetters = (text: string, count: number) => [...text].slice(0, count).join('');

// Whole if it has at most `longest` letters, else the first `kept` of them.
export const cut = (text: string, longest: number, kept = longest) =>
  [...text].length > longest ? `${firstLetters(text, kept)}...` : text;
