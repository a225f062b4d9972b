/*
 * Builds two links for a venue, one that shows it on the map and one for driving there, both with
 * the place as `whereIs` words it.
 */
import { positionOf } from '../../rules/position';
import type { EventVenue } from '../../services/events';
import { webVersions } from '../../services/settings';

// A venue without a position is found by its address.
function whereIs(venue: EventVenue) {
  const position = positionOf(venue);
  if (position) return `${position.latitude},${position.longitude}`;
  // Encoding keeps an & in an address from ending the parameter early.
  return encodeURIComponent(venue.address || [venue.name, venue.location_city].filter(Boolean).join(', '));
}

export const mapLink = (venue: EventVenue) => `${webVersions.maps}/maps?q=${whereIs(venue)}`;

export const directionsLink = (venue: EventVenue) =>
  `${webVersions.maps}/maps/dir/?api=1&destination=${whereIs(venue)}&travelmode=driving`;
