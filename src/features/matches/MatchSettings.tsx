import { sportOf } from '../../rules/sports';
import type { Match } from '../../services/matches';
import { Choices } from '../../ui/Choices';
import { FormSection } from '../../ui/FormSection';
import { RangeSlider, type Range } from '../../ui/RangeSlider';

export interface Settings extends Pick<Match, 'match_type' | 'match_type2'> {
  match_mode?: Match['match_mode'];
}

interface Props {
  settings: Settings;
  onChange: (change: Partial<Settings>) => void;
  level: Range;
  onLevel: (level: Range) => void;
  sport?: string; // of a new match: singles or doubles can be chosen too
  isChecked?: boolean; // what is missing is marked
}

const modes = [
  { title: 'Private', value: 'private', icon: 'lock-simple' },
  { title: 'Public', value: 'public', icon: 'globe' },
] as const;

const types = [
  { title: 'Doubles', value: 'doubles' },
  { title: 'Singles', value: 'singles' },
] as const;

const genderTypes = [
  { title: 'Open', value: 'open' },
  { title: "Men's", value: 'mens' },
  { title: "Women's", value: 'womens' },
  { title: 'Mixed', value: 'mixed' },
];

// Who a match is for, when it is created and when its owner changes it.
export function MatchSettings({ settings, onChange, level, onLevel, sport, isChecked }: Props) {
  const { match_mode, match_type, match_type2 } = settings;
  const isWrong = isChecked && !(match_mode && match_type2);
  return (
    <>
      <FormSection
        title="Match Type"
        isRequired={sport !== undefined}
        error={isWrong ? 'Please select the match type' : undefined}
      >
        <Choices
          label="Who can find it"
          choices={modes}
          value={match_mode}
          onChange={value => onChange({ match_mode: value })}
          isWrong={isChecked && !match_mode}
        />
        {sport !== undefined && (
          <Choices
            label="How many play"
            choices={sportOf(sport).hasSingles ? types : types.slice(0, 1)}
            value={match_type}
            onChange={value => onChange({ match_type: value })}
          />
        )}
        <Choices
          label="Who plays"
          choices={genderTypes}
          value={match_type2}
          onChange={value => onChange({ match_type2: value })}
          isWrong={isChecked && !match_type2}
        />
      </FormSection>
      <FormSection title="Match Rating">
        <RangeSlider
          labels={['Lowest level', 'Highest level']}
          bounds={[1, 7]}
          step={0.5}
          value={level}
          onChange={onLevel}
        />
      </FormSection>
    </>
  );
}
