/*
 * Shows a small map with one marker at the venue, and a press on it opens the venue's map link
 * outside the app.
 */
import { openOutside } from '../../platform/links';
import { MapView } from '../../platform/map';
import { positionOf } from '../../rules/position';
import type { EventVenue } from '../../services/events';
import { mapLink } from './venueLinks';

// A venue without a position has no map.
export function VenueMap({ venue }: { venue: EventVenue }) {
  // The same position centres the region and places the marker. A latitude span of 0.0004 degrees
  // is about 45 metres, so the map shows little more than the venue itself.
  const position = positionOf(venue);
  return (
    position && (
      <MapView
        label="Show on the map"
        height={150}
        region={{ ...position, latitudeDelta: 0.0004, longitudeDelta: 0.0006 }}
        markers={[{ id: 'venue', title: venue.name, position }]}
        onPress={() => openOutside(mapLink(venue))}
      />
    )
  );
}
