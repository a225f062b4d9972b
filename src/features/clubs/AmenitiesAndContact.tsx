import type { Facility } from '../../services/clubs';
import { Chip } from '../../ui/Chip';
import { Chips } from '../../ui/Chips';
import { Section } from '../../ui/Section';
import { ContactCard } from './ContactCard';

// How a club's page and its profile end.
export const AmenitiesAndContact = ({ club }: { club: Facility }) => (
  <>
    {Boolean(club.amenities?.length) && (
      <Section title="Amenities">
        <Chips>
          {club.amenities?.map(({ label }) => (
            <Chip key={label} title={label} />
          ))}
        </Chips>
      </Section>
    )}
    <Section title="Contact Details:">
      <ContactCard club={club} names="manager" />
    </Section>
  </>
);
