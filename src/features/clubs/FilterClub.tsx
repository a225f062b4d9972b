import { FilterSheet } from '../../shell/FilterSheet';
import { Field } from '../../ui/Field';
import { noFilter, type ClubFilter } from './useClubs';

interface Props {
  inForce: ClubFilter;
  onApply: (filter: ClubFilter) => void;
}

export const FilterClub = (filter: Props) => (
  <FilterSheet
    {...filter}
    none={noFilter}
    whenEmpty="Please select any one option"
    cancel="clears"
    height={0.6}
  >
    {({ city }, change) => (
      <Field
        label="City"
        placeholder="Enter city of club"
        value={city}
        onChange={typed => change({ city: typed })}
      />
    )}
  </FilterSheet>
);
