import { FilterSheet } from '../../../shell/FilterSheet';
import { Field } from '../../../ui/Field';
import { noFilter, type Filter } from './eventSearch';

const fields = [
  ['name', 'Name Of Tournament', 'Enter name of tournament'],
  ['city', 'City Of Tournament', 'Enter city of tournament'],
  ['price', 'Price', 'Enter price'],
] as const;

export const EventFilterSheet = (list: { inForce: Filter; onApply: (filter: Filter) => void }) => (
  <FilterSheet
    {...list}
    none={noFilter}
    whenEmpty="Please select any one category"
    cancel="closes"
    height={0.75}
  >
    {(filter, change) =>
      fields.map(([field, label, placeholder]) => (
        <Field
          key={field}
          label={label}
          placeholder={placeholder}
          value={filter[field]}
          onChange={text => change({ [field]: text })}
        />
      ))
    }
  </FilterSheet>
);
