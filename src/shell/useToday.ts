import { clubToday } from '../rules/clubTime';
import { useNow } from '../ui/useNow';

// The clubs' day, also on a page that stays open over midnight.
export const useToday = () => clubToday(new Date(useNow()));
