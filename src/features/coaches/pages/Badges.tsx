import { Chip } from '../../../ui/Chip';
import { Chips } from '../../../ui/Chips';
import { Section } from '../../../ui/Section';
import { sportIcon } from '../../../ui/SportMark';

export const Sports = ({ names }: { names: string[] }) =>
  names.length > 0 && (
    <Section title="Sport Type">
      <Chips>
        {names.map(name => (
          <Chip key={name} title={name} icon={sportIcon(name)} />
        ))}
      </Chips>
    </Section>
  );

export const Venues = ({ title, clubs }: { title: string; clubs: { name: string }[] }) => (
  <Section title={title}>
    <Chips>
      {clubs.map(({ name }, at) => (
        <Chip key={at} title={name} icon="map-pin" />
      ))}
    </Chips>
  </Section>
);
