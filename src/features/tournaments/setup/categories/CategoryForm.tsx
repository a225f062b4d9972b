/*
 * Draws the fields of one category, the same for a new one and a stored one. It holds no state:
 * values and problems come from the entries, and every change goes back through enter. The text
 * fields hand themselves to hold under the same names that problems uses. Fee and maximum pass
 * through upTo with the limits of the offer before they are entered.
 */
import type { SkillLevelRating } from '../../../../services/accounts';
import type { Loading } from '../../../../shell/load';
import { Buttons } from '../../../../ui/Buttons';
import { Checkbox } from '../../../../ui/Checkbox';
import { ChipChoice } from '../../../../ui/ChipChoice';
import { FailedCard } from '../../../../ui/FailedCard';
import { Field } from '../../../../ui/Field';
import { Line } from '../../../../ui/Line';
import { MultiSelectField } from '../../../../ui/MultiSelectField';
import { SelectField } from '../../../../ui/SelectField';
import type { Offer } from '../offer';
import { upTo } from '../upTo';
import { ratingLabels, upperAges } from './categoryValues';
import { aboveList, matchCategories, matchType, matchType1, matchTypePadel } from './choices';
import type { CategoryEntries } from './useCategoryEntries';

/**
 * The whole load rather than its data, because the rating field also shows the waiting, the
 * failure and the retry.
 */
export type Levels = Loading<SkillLevelRating[]>;

interface Props {
  entries: CategoryEntries;
  levels: Levels;
  offer: Offer;
}

export function CategoryForm({ entries, levels, offer: { highestFee, mostEntries } }: Props) {
  const { values, isNew, isPairsOnly, enter, problems, hold } = entries;
  // Each name is a key of the values, and "as const" keeps it a literal type so that values[name]
  // and enter fit together. Where only pairs can play, the play types come from another list.
  const rows = [
    { name: 'word', label: 'Players', choices: matchCategories },
    { name: 'ageGroup', label: 'Age group', choices: matchType1 },
    { name: 'playType', label: 'Play type', choices: isPairsOnly ? matchTypePadel : matchType },
  ] as const;
  // Depends on the lower age: after "Above 30" the list begins with "Under 35", and after "Above
  // 60" it is empty, which disables the field.
  const underChoices = upperAges(values.above);

  // The ages disappear when a new category is "Open"; a stored one keeps its age fields whatever
  // its word. Picking the chosen age again clears it: with "Above 20" set, another press on "Above
  // 20" enters an empty string. The chips have a handler of their own for clearing. A failed load
  // of the ratings shows inside their field, so the rest of the form can still be filled in.
  return (
    <>
      <Line />
      <Field
        ref={field => hold('name', field)}
        error={problems.name}
        label="Cetegory Name"
        placeholder="Enter category name"
        value={values.name}
        onChange={name => enter({ name })}
      />
      {rows.map(({ name, label, choices }) => (
        <ChipChoice
          key={name}
          label={label}
          choices={choices}
          value={values[name]}
          onChange={word => enter({ [name]: word })}
          onClear={() => enter({ [name]: '' })}
        />
      ))}
      {!(isNew && values.word === 'Open') && (
        <Buttons>
          <SelectField
            label="Above"
            isLabelHidden
            placeholder="Above"
            choices={aboveList}
            value={values.above}
            onChange={above => enter({ above: above === values.above ? '' : above })}
          />
          <SelectField
            label="Under"
            isLabelHidden
            placeholder="Under"
            disabled={underChoices.length === 0}
            choices={underChoices}
            value={values.under}
            onChange={under => enter({ under: under === values.under ? '' : under })}
          />
        </Buttons>
      )}
      <MultiSelectField
        label="Rating"
        placeholder="Select Rating"
        offersAll
        choices={ratingLabels(levels.data).map(label => ({ title: label, value: label }))}
        isLoading={levels.isLoading}
        failure={
          levels.failure && (
            <FailedCard
              title="The ratings did not load"
              reason={levels.failure.message}
              onRetry={levels.refresh}
            />
          )
        }
        values={values.rating}
        onChange={rating => enter({ rating })}
      />
      <Field
        ref={field => hold('fee', field)}
        error={problems.fee}
        label="Registration Fees"
        placeholder={isNew ? 'Per Team' : 'per team'}
        digits
        maxLength={6}
        value={values.fee}
        onChange={fee => enter({ fee: upTo(highestFee, fee, `Per team maximum fee is ${highestFee}`) })}
      />
      <Checkbox
        label="Includes GST"
        isTicked={values.includesGst}
        onChange={includesGst => enter({ includesGst })}
      />
      <Field
        ref={field => hold('maximum', field)}
        error={problems.maximum}
        label="Max Registration"
        placeholder={isNew ? 'Enter maximum registration' : 'Enter Tournament Size'}
        digits
        maxLength={6}
        value={values.maximum}
        onChange={count =>
          enter({ maximum: upTo(mostEntries, count, `Maximum registration allowed is ${mostEntries}`) })
        }
      />
    </>
  );
}
