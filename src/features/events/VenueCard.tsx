/*
 * Draws a venue as a card with its picture, name and address, and below them the rating and
 * contact if there are any. Callers can add to it in two places: an action beside the name, and
 * children under the padded part.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { EventVenue } from '../../services/events';
import { Card } from '../../ui/Card';
import { Icon } from '../../ui/Icon';
import { Picture } from '../../ui/Picture';
import { Text } from '../../ui/Text';
import { Colors, radius, space } from '../../ui/theme';

interface Props {
  venue: EventVenue;
  action?: ReactNode; // beside its name
  /**
   * These are drawn outside the padded view, which is what lets them reach the card's edges.
   */
  children?: ReactNode; // below, from edge to edge
}

export function VenueCard({ venue, action, children }: Props) {
  // Empty parts are dropped before joining, so a lone phone number has no bar beside it. With both
  // missing the result is '', and the second row then appears only for a rating.
  const contact = [venue.poc, venue.phone_no].filter(Boolean).join(' | ');
  return (
    <Card flush>
      <View style={styles.inside}>
        <View style={styles.row}>
          <Picture source={venue.image} width={48} height={48} round={radius.button} />
          <View style={styles.words}>
            <Text look="strong" lines={2}>
              {venue.name}
            </Text>
            <Text look="note" tone="second" lines={2}>
              {venue.address}
            </Text>
          </View>
          {action}
        </View>
        {(venue.ratings !== undefined || contact !== '') && (
          <View style={styles.row}>
            {venue.ratings !== undefined && (
              <View style={styles.rating}>
                <Icon name="star" filled size={16} color={Colors.amateur} />
                <Text tone="second">{venue.ratings}</Text>
              </View>
            )}
            <Text tone="second" lines={2} style={styles.words}>
              {contact}
            </Text>
          </View>
        )}
      </View>
      {children}
    </Card>
  );
}

/**
 * The rating is at least 48 wide, like the picture above it, and both rows have the same gap. A
 * contact beside a short rating therefore lines up with the venue's name.
 */
const styles = StyleSheet.create({
  inside: { gap: space.m, padding: space.m },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  words: { flex: 1 },
  rating: { flexDirection: 'row', alignItems: 'center', gap: space.xs, minWidth: 48 },
});
