import type { EventVenue } from '../../../services/events';
import { share } from '../../../shell/share';
import { IconButton } from '../../../ui/IconButton';
import { Section } from '../../../ui/Section';
import { VenueCard } from '../VenueCard';
import { mapLink } from '../venueLinks';
import { VenueMap } from '../VenueMap';

export function EventLocation({ name, venue }: { name: string; venue: EventVenue }) {
  const url = mapLink(venue);
  return (
    <Section
      title="Event Location"
      action={
        <IconButton
          icon="share-fat"
          label="Share the location"
          onPress={() => share('venue', { name, url })}
        />
      }
    >
      <VenueCard venue={venue}>
        <VenueMap venue={venue} />
      </VenueCard>
    </Section>
  );
}
