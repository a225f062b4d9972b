/*
 * Offers the sports the chosen club has, or all of them while there is no club, and passes the
 * pick to the parent.
 */
import { sports } from '../../../rules/sports';
import type { Facility } from '../../../services/clubs';
import { Choices } from '../../../ui/Choices';
import { FormSection } from '../../../ui/FormSection';
import { sportsOf } from '../../clubs';

interface Props {
  club: Facility | undefined;
  sport: string | undefined;
  isChecked: boolean;
  onChoose: (sport: string) => void;
}

export function SportChoice({ club, sport, isChecked, onChoose }: Props) {
  // A missing sport is marked only after a first attempt to go on, not on a form just opened.
  const isWrong = isChecked && !sport;
  return (
    <FormSection title="Sport Type" isRequired error={isWrong ? 'Please select the sport type' : undefined}>
      <Choices<string>
        label="Sport Type"
        isNarrow
        choices={sports.filter(({ value }) => !club || sportsOf(club).includes(value))}
        value={sport}
        isWrong={isWrong}
        onChange={onChoose}
      />
    </FormSection>
  );
}
