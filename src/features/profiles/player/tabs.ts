// Routes name a tab by its number, from 1.
const titles = ['Details', 'Posts', 'My Bookings', 'My Matches', 'My Events'] as const;

export type ProfileTab = (typeof titles)[number];

export const tabsOf = ({ isOwn, hasPosts }: { isOwn: boolean; hasPosts: boolean }) =>
  titles.filter(title => title === 'Details' || (title === 'Posts' ? hasPosts : isOwn));

export const numberOf = (title: ProfileTab) => titles.indexOf(title) + 1;

export const tabWith = (number: number | string | undefined, shown: ProfileTab[]) =>
  shown.find(title => numberOf(title) === Number(number)) ?? 'Details';
