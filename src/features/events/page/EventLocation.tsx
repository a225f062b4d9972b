import { openOutside } from '../../../platform/links';
import { MapView } from '../../../platform/map';
import { positionOf } from '../../../rules/position';
import type { EventVenue } from '../../../services/events';
import { share } from '../../../shell/share';
import { IconButton } from '../../../ui/IconButton';
import { Section } from '../../../ui/Section';
import { VenueCard } from '../VenueCard';
import { mapLink } from '../venueLinks';

export function EventLocation({ name, venue }: { name: string; venue: EventVenue }) {
  const position = positionOf(venue);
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
        {position && (
          <MapView
            label="Show on the map"
            height={150}
            region={{ ...position, latitudeDelta: 0.0004, longitudeDelta: 0.0006 }}
            markers={[{ id: 'venue', title: venue.name, position }]}
            onPress={() => openOutside(url)}
          />
        )}
      </VenueCard>
    </Section>
  );
}
