import { Icon } from './Icon';

interface Props {
  sport?: string; // whatever the case of its name; what is not padel is pickleball
  size?: number;
  color?: string;
}

export const sportIcon = (sport?: string) =>
  sport?.toLowerCase() === 'padel' ? 'sport-padel' : 'sport-pickleball';

export const SportMark = ({ sport, ...look }: Props) => <Icon name={sportIcon(sport)} {...look} />;
