export interface TypedPlayer {
  key: number;
  name: string;
  phone: string;
  isJudged?: boolean; // once saving was tried, every change is
}

let newest = 0;
export const newPlayer = (): TypedPlayer => ({ key: newest++, name: '', phone: '' });
