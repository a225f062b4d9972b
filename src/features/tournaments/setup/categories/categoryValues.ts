import { clubTime, DATE_FORMAT } from '../../../../rules/clubTime';
import type { SkillLevelRating } from '../../../../services/accounts';
import type { Category, CategoryRequest } from '../../../../services/tournaments';
import { feesOf } from '../../feesOf';
import { matchCategories, matchType, matchType1, underList } from './choices';

// A category as its form holds it. What is not chosen is ''.
export interface CategoryValues {
  name: string;
  word: string; // 'Mens'
  playType: string; // 'Doubles'
  ageGroup: string; // 'Seniors'
  otherWords: string[]; // stored ones for which there is no chip
  above: string;
  under: string;
  rating: string[];
  fee: string; // rupees for a team, as the organiser types them
  includesGst: boolean;
  maximum: string;
}

export type CategoryProblems = Partial<Record<'maximum' | 'fee' | 'name', string>>;

export type Timings = Pick<CategoryRequest, 'start_date' | 'start_time' | 'end_date' | 'end_time'>;

// The list of unused categories has one name for it, a tournament another.
export const idOf = ({ _id, category_id }: Category) => category_id ?? _id ?? '';

export const newCategory: CategoryValues = {
  name: '',
  word: '',
  playType: '',
  ageGroup: '',
  otherWords: [],
  above: '',
  under: '',
  rating: [],
  fee: '',
  includesGst: true,
  maximum: '10',
};

// Nothing marks a word that was left out, so words are known by their meaning, not by their place.
export function categoryValuesOf(category: Category): CategoryValues {
  const words = [category.category_name ?? []].flat();
  const among = (choices: { value: string }[]) =>
    words.find(one => choices.some(({ value }) => value === one)) ?? '';
  const known = { word: among(matchCategories), playType: among(matchType), ageGroup: among(matchType1) };
  const { team, person } = feesOf(category);
  return {
    name: category.ui_name_for_tournament ?? '',
    ...known,
    otherWords: words.filter(one => !Object.values(known).includes(one)),
    above: category.above ?? '',
    under: category.under ?? '',
    rating: category.rating ?? [],
    fee: category.registration_fee ? String(team || person) : '',
    includesGst: category.include_gst ?? false,
    maximum: String(category.max_registration || ''),
  };
}

export const timingsOf = ({ start_date, end_date }: Category): Timings => ({
  start_date: clubTime(start_date, DATE_FORMAT),
  start_time: clubTime(start_date, 'HH:mm'),
  end_date: clubTime(end_date, DATE_FORMAT),
  end_time: clubTime(end_date, 'HH:mm'),
});

const years = (bound: string) => Number(/\d+/.exec(bound)?.[0] ?? 0);

export const upperAges = (above: string) => underList.filter(({ value }) => years(value) > years(above));

// One entry, and what it takes along.
export function withEntry(values: CategoryValues, entry: Partial<CategoryValues>, isNew: boolean) {
  const isWord = 'word' in entry || 'playType' in entry || 'ageGroup' in entry;
  return {
    ...entry,
    ...(isNew && isWord && { fee: '' }),
    ...(isNew && entry.word === 'Open' && { above: '', under: '' }),
    ...(entry.above && years(values.under) <= years(entry.above) && { under: '' }),
  };
}

const wordsOf = ({ word, playType, ageGroup, otherWords }: CategoryValues) =>
  [word, playType, ageGroup, ...otherWords].filter(Boolean);

// A stored category may be free, a new one costs something. The first problem is told.
export function problemsWith(values: CategoryValues, storedFee: string): CategoryProblems {
  const isFree = storedFee === '0' && values.fee === '0';
  const isNameless = wordsOf(values).length === 0 && !values.name.trim();
  return {
    ...(!Number(values.maximum) && { maximum: 'Max registration is empty' }),
    ...(!Number(values.fee) && !isFree && { fee: 'Registration Fees is required' }),
    ...(isNameless && { name: 'Please choose a word or enter a category name' }),
  };
}

export const categoryRequestOf = (
  values: CategoryValues,
  { start_date, end_date, start_time, end_time }: Timings,
  userId: string,
): CategoryRequest => ({
  category_name: wordsOf(values),
  rating: values.rating,
  registration_fee: { per_person: 0, per_team: Number(values.fee) },
  max_registration: Number(values.maximum),
  start_date,
  end_date,
  start_time,
  end_time,
  user_id: userId,
  status: true,
  ui_name_for_tournament: values.name.trim(),
  include_gst: values.includesGst,
  above: values.above,
  under: values.under,
});

// An edit sends the whole category. Where a team pays nothing, the fee's field shows what a person pays: so both stay as
// they are stored until a fee is typed.
export function categoryEditOf(
  stored: Category,
  typed: Partial<CategoryValues>,
  userId: string,
): CategoryRequest {
  const { team, person } = feesOf(stored);
  return {
    ...categoryRequestOf({ ...categoryValuesOf(stored), ...typed }, timingsOf(stored), userId),
    registration_fee: { per_person: person, per_team: typed.fee === undefined ? team : Number(typed.fee) },
  };
}

// Each level once, though every sport lists it.
export const ratingLabels = (levels: SkillLevelRating[] = []) => [
  ...new Set(
    levels
      .flatMap(({ skill_level }) => skill_level ?? [])
      .filter(({ value }, at, all) => all.findLastIndex(other => other.value === value) === at)
      .map(({ label }) => label),
  ),
];
