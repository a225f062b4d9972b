/*
 * Lays the draw's rounds out as places and draws, on a Surface, those that touch the part near the
 * window. The key of the open place is the one piece of state: Lead sets or clears it, and from it
 * come the card's area, which the Surface gets as reveal, and the EyeComponent drawn there.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Tournament } from '../../../services/events';
import type { Draw } from '../../../services/tournamentMatches';
import { Guard } from '../../../ui/Guard';
import { useBackFirst } from '../../../ui/layers/useBackFirst';
import { touches } from '../../../ui/surface/sight';
import { Surface } from '../../../ui/surface/Surface';
import { cardUnder, layOut } from './bracketLayout';
import { Fork, Lead } from './BracketLines';
import { BracketSlot } from './BracketSlot';
import { EyeComponent } from './EyeComponent';
import { roundsOf } from './rounds';
import { useUnderWay } from './useUnderWay';
import { variants, type VariantName } from './variants';

interface Props {
  draw: Draw;
  tournament: Tournament;
  variant?: VariantName;
}

// A knockout from left to right, up to its champion. It takes the room that is left under the tabs.
export function Bracket({ draw, tournament, variant: name = 'draw' }: Props) {
  const variant = variants[name];
  const { places, width, height } = layOut(roundsOf(draw));
  const underWay = useUnderWay(tournament);
  // One key, so at most one card is open. If a new draw no longer has that key, no lead is found
  // and the card is gone without a reset.
  const [openKey, setOpenKey] = useState<string>();
  const lead = places.find(({ key }) => key === openKey)?.lead;
  const card = lead && cardUnder(lead);
  useBackFirst(card !== undefined, () => setOpenKey(undefined));

  return (
    <View style={styles.room}>
      <Surface label="Bracket" width={width} height={height} reveal={card}>
        {near =>
          places.map(place => {
            const { key, area, fork, earlier } = place;
            const isOpen = key === openKey;
            // The open place counts as near wherever the page stands, so its card stays mounted
            // when it is scrolled out of sight.
            const isNear = isOpen || touches(area, near);
            // A fork can reach into sight while its own slot is outside; then the place is kept,
            // but only its Fork is drawn.
            if (!isNear && !(fork && touches(fork, near))) return null;
            return (
              <Guard key={key} of={place}>
                {isNear && <BracketSlot place={place} variant={variant} />}
                {isNear && (
                  <Lead
                    place={place}
                    variant={variant}
                    isOpen={isOpen}
                    isUnderWay={underWay.includes(earlier?.id)}
                    onOpen={setOpenKey}
                  />
                )}
                {isOpen && card && earlier && <EyeComponent slot={earlier} area={card} />}
                <Fork place={place} />
              </Guard>
            );
          })
        }
      </Surface>
    </View>
  );
}

const styles = StyleSheet.create({ room: { flexGrow: 1, minHeight: 240 } });
