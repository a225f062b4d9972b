import { sports } from '../../../../rules/sports';
import { useTooltips } from '../../../../shell/configuration';
import { ChipChoice } from '../../../../ui/ChipChoice';
import type { Setup } from '../useSetup';

const tags = ['Social', 'Competitive'].map(tag => ({ title: tag, value: tag }));

const modes = [
  { title: 'Private', value: 'private', icon: 'lock-simple' },
  { title: 'Public', value: 'public', icon: 'globe' },
] as const;

export const SportField = ({ form: { values, change } }: { form: Setup }) => (
  <ChipChoice<string>
    label="Sport Type*"
    choices={sports}
    value={values.sort_name}
    onChange={sort_name => change({ sort_name })}
  />
);

export function KindFields({ form: { values, problems, change, hold, offer } }: { form: Setup }) {
  const tips = useTooltips();
  return (
    <>
      <ChipChoice
        label="Tournament Type*"
        tip={tips.tournamentFormat}
        choices={tags}
        value={values.tag}
        onChange={tag => change({ tag })}
      />
      <ChipChoice
        label="Tournament Mode*"
        choices={modes}
        value={values.tournament_mode}
        onChange={tournament_mode => change({ tournament_mode })}
      />
      <ChipChoice
        ref={field => hold('tournament_format', field)}
        label="Tournament Format*"
        choices={offer.formats}
        value={values.tournament_format}
        error={problems.tournament_format}
        onChange={tournament_format => change({ tournament_format })}
      />
    </>
  );
}
