export type Digits = boolean | 'phone';

// What a field for digits keeps of what is typed or pasted into it. A phone number of more than ten loses its country's 91
// and a leading 0, which are typed first: so this doesn't wait for the last digit.
export function typedDigits(text: string, kind?: Digits) {
  const digits = text.replace(/\D/g, '');
  return kind === 'phone' && digits.length > 10 ? digits.replace(/^(0|91)+(?=\d{9})/, '') : digits;
}
