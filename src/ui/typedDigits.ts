export type Digits = boolean | 'phone';

// What a field for digits keeps of what is typed or pasted into it. Before ten digits of a phone number its country's 91 and
// a leading 0 go.
export function typedDigits(text: string, kind?: Digits) {
  const digits = text.replace(/\D/g, '');
  return kind === 'phone' ? digits.replace(/^(0|91)+(?=\d{10}$)/, '') : digits;
}
