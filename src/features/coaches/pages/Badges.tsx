/*
 * Draws sports and venues as titled rows of chips for the coach and programme pages.
 */
import { sportOf } from '../../../rules/sports';
import { Chip } from '../../../ui/Chip';
import { Chips } from '../../../ui/Chips';
import { Section } from '../../../ui/Section';

export const Sports = ({ names }: { names: string[] }) =>
  names.length > 0 && (
    <Section title="Sport Type">
      <Chips>
        {names.map(name => (
          <Chip key={name} title={name} icon={sportOf(name).icon} />
        ))}
      </Chips>
    </Section>
  );

/**
 * Keyed by place in the list, because two clubs may bear the same name. Sports are keyed by name,
 * so theirs must differ.
 */
export const Venues = ({ title, clubs }: { title: string; clubs: { name: string }[] }) => (
  <Section title={title}>
    <Chips>
      {clubs.map(({ name }, at) => (
        <Chip key={at} title={name} icon="map-pin" />
      ))}
    </Chips>
  </Section>
);
