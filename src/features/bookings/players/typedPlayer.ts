export interface TypedPlayer {
  key: number;
  name: string;
  phone: string;
  isJudged?: boolean; // once saving was tried, every change is
}

let newest = 0;
export const newPlayer = (): TypedPlayer => ({ key: newest++, name: '', phone: '' });

export function problemsWith({ name, phone }: TypedPlayer) {
  const problems: { name?: string; phone?: string } = {};
  if (!name.trim()) problems.name = 'Full Name is required';
  else if (!/^[A-Za-z ]+$/.test(name)) problems.name = 'Invalid full name';
  if (!phone) problems.phone = 'Phone Number is required';
  else if (!/^[6-9]\d{9}$/.test(phone)) problems.phone = 'Invalid phone number';
  return problems;
}

export const isRight = (player: TypedPlayer) => Object.keys(problemsWith(player)).length === 0;
