/*
 * The fields of the coach application that are filled by picking from a list. Each component takes
 * the whole form as its props, reads its value from form.values and hands a pick to form.change as
 * a partial entry, so none of them keeps state of its own. picker ties a field to its name in the
 * form, for its problem and its ref.
 */
import { View } from 'react-native';

import { getCities } from '../../../services/lookups';
import type { Form } from '../../../shell/form';
import { useServiceQuery } from '../../../shell/load';
import { errorToast } from '../../../shell/toast';
import { Buttons } from '../../../ui/Buttons';
import type { Focusable } from '../../../ui/focusable';
import { MultiSelectField } from '../../../ui/MultiSelectField';
import { SelectField } from '../../../ui/SelectField';
import { asChoices, loadedChoices, useClubChoices } from '../choices';
import type { Entries } from './application';
import { hours, languages, levels, sportNames, weekdays } from './lists';

type Props = Form<Entries>;

// What all of these fields have in common.
const picker = ({ problems, hold }: Props, name: keyof Entries) => ({
  // React also calls this with null when the field goes, and hold is told that too.
  ref: (field: Focusable | null) => hold(name, field),
  error: problems[name],
  isSearchable: 'byStart' as const,
});

/**
 * Gets the choice that was picked a second time: for Hindi the toast reads "Hindi is already
 * selected."
 */
const sayChosen = ({ title }: { title: string }) => errorToast(`${title} is already selected.`);

export const Level = (form: Props) => (
  <SelectField
    {...picker(form, 'level')}
    label="Coach Level"
    placeholder="Select Coach Level"
    sheetTitle="Select Coach Level"
    choices={asChoices(levels)}
    value={form.values.level}
    onChange={level => form.change({ level })}
  />
);

export const Languages = (form: Props) => (
  <MultiSelectField
    {...picker(form, 'languages')}
    label="Languages"
    placeholder="Select languages"
    sheetTitle="Choose Language"
    choices={asChoices(languages)}
    values={form.values.languages}
    onChange={languages => form.change({ languages })}
    closesAtOnce
    onAgain={sayChosen}
  />
);

export const Days = (form: Props) => (
  <MultiSelectField
    {...picker(form, 'days')}
    label="Days"
    placeholder="Select Days"
    sheetTitle="Choose Day"
    choices={asChoices(weekdays)}
    values={form.values.days}
    onChange={days => form.change({ days })}
    onAgain={sayChosen}
  />
);

/**
 * What the two time fields share; name is both the entry that is read and the one that is written.
 */
const hour = (form: Props, name: 'start' | 'end', label: string) => ({
  ...picker(form, name),
  label,
  placeholder: label,
  sheetTitle: `Select ${label}`,
  choices: asChoices(hours),
  value: form.values[name],
  // The computed key keeps the other hour out of the change: 18:00 picked as the start gives {
  // start: '18:00' }.
  onChange: (chosen: string) => form.change({ [name]: chosen }),
});

/**
 * The end can't be picked before there is a start: disabled blocks the field, and the View around
 * it shows that by fading. The two hours are not compared, so 18:00 to 06:00 is accepted.
 */
export const Hours = (form: Props) => (
  <Buttons>
    <SelectField {...hour(form, 'start', 'Start Time')} />
    <View style={{ opacity: form.values.start ? 1 : 0.5 }}>
      <SelectField {...hour(form, 'end', 'End Time')} disabled={!form.values.start} />
    </View>
  </Buttons>
);

/**
 * "All" is not kept as a value. A pick that includes it is replaced by the whole of sportNames, so
 * the tags and the request name the sports one by one.
 */
export const Sports = (form: Props) => (
  <MultiSelectField
    {...picker(form, 'sports')}
    label="Sports Type"
    placeholder="Select Sports Type"
    sheetTitle="Select Sport Type"
    choices={asChoices(['All', ...sportNames])}
    values={form.values.sports}
    onChange={chosen => form.change({ sports: chosen.includes('All') ? sportNames : chosen })}
    closesAtOnce
    onAgain={() => errorToast('Sport Type is already selected')}
  />
);

// The draft keeps their names too: the tags show without the list.
export function Clubs(form: Props) {
  const listed = useClubChoices();
  const { clubs } = form.values;
  // The label kept in the form comes first, then the title in the loaded list. The empty string at
  // the end keeps the result a string for an id that neither knows.
  const nameOf = (id: string) =>
    clubs.find(club => club.id === id)?.label ??
    listed.choices.find(({ value }) => value === id)?.title ??
    '';
  // The field works with ids while the form keeps pairs of id and label. onChange therefore
  // rebuilds the pairs through nameOf, and a club chosen earlier keeps its label even if the list
  // is not there. picker is spread after listed, so its settings win where both have one.
  return (
    <MultiSelectField
      {...listed}
      {...picker(form, 'clubs')}
      label="Facility"
      placeholder="Select Facility"
      sheetTitle="Select Facility"
      values={clubs.map(({ id }) => id)}
      titleOf={nameOf}
      onChange={ids => form.change({ clubs: ids.map(id => ({ id, label: nameOf(id) })) })}
      closesAtOnce
      onAgain={sayChosen}
    />
  );
}

export function Cities(form: Props) {
  // The argument is fixed, so the query is the same for every applicant, whatever their profile
  // says.
  const listed = useServiceQuery(getCities, ['India']);
  return (
    <MultiSelectField
      {...loadedChoices('The cities', listed, asChoices)}
      {...picker(form, 'cities')}
      label="Cities"
      placeholder="Select City"
      sheetTitle="Select City"
      values={form.values.cities}
      onChange={cities => form.change({ cities })}
      closesAtOnce
      onAgain={() => errorToast('City alredy selected')}
    />
  );
}
