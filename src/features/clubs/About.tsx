/*
 * Shows a club's description through shortText at first, with a touch that switches to the whole
 * text and back; without a description it draws nothing.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { HtmlText } from '../../shell/HtmlText';
import { Section } from '../../ui/Section';
import { Text } from '../../ui/Text';
import { Colors } from '../../ui/theme';
import { Touch } from '../../ui/Touch';
import { shortText } from './club';

export function About({ description }: { description?: string }) {
  const [isExpanded, setExpanded] = useState(false);
  // This return must stay below useState, since React needs the same hooks in the same order at
  // every render.
  if (!description) return null;
  return (
    <Section title="About">
      <HtmlText html={isExpanded ? description : shortText(description)} color={Colors.light_blueGrey} />
      {description.length > 100 && (
        <Touch height={20} style={styles.more} onPress={() => setExpanded(!isExpanded)}>
          <Text tone={Colors.active}>{isExpanded ? 'View Less' : 'View More'}</Text>
        </Touch>
      )}
    </Section>
  );
}

const styles = StyleSheet.create({ more: { alignSelf: 'flex-start' } });
