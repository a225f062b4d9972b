import { Picture } from './Picture';

export const Logo = ({ width }: { width: number }) => (
  <Picture art="logo" label="Quillo" width={width} height={(width * 89) / 302} />
);
