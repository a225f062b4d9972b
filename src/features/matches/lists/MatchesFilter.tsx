import { generateDateArray } from '../../../rules/clubTime';
import { getSkillLevelRatingList } from '../../../services/accounts';
import { getFacilityList } from '../../../services/clubs';
import { FilterSheet } from '../../../shell/FilterSheet';
import { useServiceQuery } from '../../../shell/load';
import { useToday } from '../../../shell/useToday';
import { noMatchFilter, type MatchFilter } from '../../../store/records';
import { allDays, DateStrip } from '../../../ui/DateStrip';
import { SelectField } from '../../../ui/SelectField';
import { isTestClub } from '../../clubs';

const all = { title: 'All', value: '' };

// Each once, in the order in which they first come.
const choicesOf = (words: (string | undefined)[]) => [
  all,
  ...[...new Set(words)].flatMap(word => (word ? { title: word, value: word } : [])),
];

interface Props {
  inForce: MatchFilter;
  onApply: (filter: MatchFilter) => void;
}

// A list that did not load offers "All" alone: the others still work.
export function MatchesFilter({ inForce, onApply }: Props) {
  const { data: listed = [] } = useServiceQuery(getFacilityList, []);
  const { data: levels = [] } = useServiceQuery(getSkillLevelRatingList, []);
  const clubs = listed.filter(club => !isTestClub(club));
  const ratings = choicesOf(levels.map(({ rating }) => rating?.toString()));
  const fields = [
    ['facility', 'Clubs', [all, ...clubs.map(({ _id, name }) => ({ title: name, value: _id }))]],
    ['city', 'City', choicesOf(clubs.map(({ city }) => city))],
    ['state', 'State', choicesOf(clubs.map(({ state }) => state))],
    ['min_rating', 'Minimum Ratings', ratings],
    ['max_rating', 'Maximum Ratings', ratings],
  ] as const;
  const today = useToday();
  // One that was chosen before midnight still narrows the list: it stays in sight.
  const daysWith = (chosen: string) => [
    { date: allDays },
    ...(chosen && chosen < today ? [{ date: chosen }] : []),
    ...generateDateArray(30, today),
  ];

  return (
    <FilterSheet inForce={inForce} none={noMatchFilter} height={0.95} onApply={onApply}>
      {(filter, change) => (
        <>
          <DateStrip
            dateList={daysWith(filter.date)}
            today={today}
            selectedIndex={daysWith(filter.date).findIndex(({ date }) => date === (filter.date || allDays))}
            onDateSelection={({ date }) => change({ date: date === allDays ? '' : date })}
          />
          {fields.map(([field, label, choices]) => (
            <SelectField
              key={field}
              label={label}
              choices={choices}
              value={filter[field]}
              isSearchable={field === 'facility'}
              onChange={value => change({ [field]: value })}
            />
          ))}
        </>
      )}
    </FilterSheet>
  );
}
