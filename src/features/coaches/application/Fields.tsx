/*
 * The fields of the coach application that are typed, only shown, or filled by an upload. Each
 * gets the form and the name of an entry, and looks up value, problem and ref under that name. The
 * type of the name admits only entries of the right kind, so an upload can't end up in a text
 * field.
 */
import type { Form } from '../../../shell/form';
import { UploadField } from '../../../shell/UploadField';
import { Field } from '../../../ui/Field';
import { Icon } from '../../../ui/Icon';
import { Colors } from '../../../ui/theme';
import { media, type Entries, type Medium } from './application';

interface Props<Name> {
  form: Form<Entries>;
  name: Name;
}

const long = { multiline: true, maxLength: 500 };
/**
 * The length caps the number as well: two digits allow at most 99 years, four at most 9999
 * sessions.
 */
const number = (maxLength: number) => ({ digits: true, maxLength });
const phone = { digits: 'phone', maxLength: 12 } as const;

/**
 * The keys are names in Entries too, because TypedField reads and writes the form with them. A new
 * row needs an entry of the same name in entriesFor.
 */
const typed = {
  name: { label: 'Coach Name', placeholder: 'Enter coach name', maxLength: 50 },
  certification: { label: 'Certification', placeholder: 'Enter certification', ...long },
  years: { label: 'Years of Experience', placeholder: 'Enter years of experience', ...number(2) },
  extraInfo: { label: 'Extra Info', placeholder: 'Extra Info*', ...long },
  qualification: {
    label: 'Qualification / Certification',
    placeholder: 'Enter qualification and certification',
    ...long,
  },
  sessions: { label: 'Sessions taken in the last two months', placeholder: 'Enter sessions', ...number(4) },
  name1: { label: 'Name 1', placeholder: 'Enter Name 1', maxLength: 100 },
  number1: { label: 'Phone Number 1', placeholder: 'Enter phone number 1', ...phone },
  name2: { label: 'Name 2', placeholder: 'Enter name 2', maxLength: 100 },
  number2: { label: 'Phone Number 2', placeholder: 'Enter phone number 2', ...phone },
};

export function TypedField({ form: { values, problems, change, hold }, name }: Props<keyof typeof typed>) {
  return (
    <Field
      {...typed[name]}
      ref={field => hold(name, field)}
      value={values[name]}
      error={problems[name]}
      onChange={text => change({ [name]: text })}
    />
  );
}

// It comes from the player's profile.
export function ShownField({
  form: { values, problems, hold },
  name,
  label,
}: Props<'mobileno' | 'email' | 'bio'> & { label: string }) {
  // Although nothing can be typed here, problem and ref are wired up: a missing phone number is a
  // problem that has to show somewhere.
  return (
    <Field
      readOnly
      ref={field => hold(name, field)}
      label={label}
      multiline={name === 'bio'}
      value={values[name]}
      error={problems[name]}
      onChange={() => {}}
      right={<Icon name="lock-simple" size={16} color={Colors.blueGrey} />}
    />
  );
}

export function MediumField({ form: { values, problems, change, hold }, name }: Props<Medium>) {
  // The folder follows from the kind: image gives chats/images, video gives chats/videos. onEdit
  // brings a function, not a value, and it is applied to the entries as they are at that moment.
  // An upload that ends many renders later thus edits the current medium and not an outdated copy.
  return (
    <UploadField
      {...media[name]}
      ref={field => hold(name, field)}
      folder={`chats/${media[name].kind}s`}
      value={values[name]}
      error={problems[name]}
      onEdit={edit => change(now => ({ [name]: edit(now[name]) }))}
    />
  );
}
