import { ChipChoice } from '../../../ui/ChipChoice';

interface Props {
  label: string;
  gender?: string | null;
  onChange: (gender: string) => void;
}

const genders = ['Male', 'Female'].map(value => ({ title: value, value }));

export const GenderChoice = ({ label, gender, onChange }: Props) => (
  <ChipChoice label={label} choices={genders} value={gender} onChange={onChange} />
);
