const upToNineteen =
  'Zero One Two Three Four Five Six Seven Eight Nine Ten Eleven Twelve Thirteen Fourteen Fifteen Sixteen Seventeen Eighteen Nineteen'.split(
    ' ',
  );
const tens = 'Twenty Thirty Forty Fifty Sixty Seventy Eighty Ninety'.split(' ');

const steps = [
  [1_00_00_000, 'Crore'],
  [1_00_000, 'Lakh'],
  [1000, 'Thousand'],
  [100, 'Hundred'],
] as const;

function words(number: number): string {
  if (number < 20) return upToNineteen[number] ?? '';
  if (number < 100) {
    const rest = number % 10;
    return `${tens[Math.floor(number / 10) - 2]}${rest ? ` ${upToNineteen[rest]}` : ''}`;
  }
  const [size, name] = steps.find(([least]) => number >= least) ?? steps[3];
  const rest = number % size;
  return `${words(Math.floor(number / size))} ${name}${rest ? ` ${words(rest)}` : ''}`;
}

// Whole rupees as they are counted in India: 118000 is 'One Lakh Eighteen Thousand Rupees Only'.
export const rupeesInWords = (rupees: number) =>
  `${words(Math.floor(rupees))} ${Math.floor(rupees) === 1 ? 'Rupee' : 'Rupees'} Only`;
