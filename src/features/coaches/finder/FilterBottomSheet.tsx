/*
 * Fills the shared filter sheet with the fields for coaches or for programmes. City and venue
 * stand in both; the last field is a choice of languages for the finder and of one coach for the
 * programme list. Each field reports just its own part of the filter through change, and the sheet
 * hands the whole to onApply.
 */
import { getCoachFilter } from '../../../services/coaching';
import { FilterSheet } from '../../../shell/FilterSheet';
import { useServiceQuery } from '../../../shell/load';
import { MultiSelectField } from '../../../ui/MultiSelectField';
import { SelectField } from '../../../ui/SelectField';
import { asChoices, byId, loadedChoices, useClubChoices } from '../choices';
import { noFilter, type Filter } from './search';

interface Props {
  of: 'coaches' | 'programs'; // the finder asks for languages, the list of programmes for a coach
  inForce: Filter;
  onApply: (filter: Filter) => void;
  onClear?: () => void;
}

/**
 * "All" has the empty string as its value, which searchOf turns into undefined, so it narrows
 * nothing.
 */
const cities = [{ title: 'All', value: '' }, ...asChoices(['Mumbai', 'Bengaluru', 'New Delhi', 'Chennai'])];
const languages = asChoices(['English', 'Hindi', 'Kannada', 'Marathi', 'Tamil', 'Telugu', 'Gujarati']);

/**
 * What remains in list, namely inForce, onApply and onClear, goes to FilterSheet untouched.
 */
export function FilterBottomSheet({ of, ...list }: Props) {
  const isFinder = of === 'coaches';
  const clubs = useClubChoices();
  // Asked for just where the coach field is drawn. The finder has no such field and is spared the
  // request.
  const coaches = useServiceQuery(getCoachFilter, [{}], { when: !isFinder });
  return (
    <FilterSheet {...list} none={noFilter} height={0.75} sportsLabel="Sport" overPicture={isFinder}>
      {(filter, change) => (
        <>
          <SelectField
            label="City"
            placeholder="Select City"
            choices={cities}
            value={filter.city}
            onChange={city => change({ city })}
          />
          <SelectField
            label="Venue"
            placeholder="Select Venue"
            {...clubs}
            value={filter.facility}
            onChange={facility => change({ facility })}
          />
          {isFinder ? (
            <MultiSelectField
              label="Language"
              placeholder="Select Language"
              choices={languages}
              values={filter.languages}
              onChange={languages => change({ languages })}
            />
          ) : (
            <SelectField
              label="Coaches"
              placeholder="Select Coach"
              {...loadedChoices('The coaches', coaches, byId)}
              value={filter.coach}
              onChange={coach => change({ coach })}
            />
          )}
        </>
      )}
    </FilterSheet>
  );
}
