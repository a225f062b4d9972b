/*
 * Draws the picture at the top of a tournament's home, with a veil over it while a new one is
 * being saved or is left unsaved. A picked picture goes before the stored one, so the organiser
 * sees the choice at once. With none picked the stored banner shows, and the sport's court is
 * handed along as its art. The state and both ways out, tryAgain and giveUp, come from the caller.
 */
import { StyleSheet, View } from 'react-native';

import { sportOf } from '../../../rules/sports';
import type { Tournament } from '../../../services/events';
import { Button } from '../../../ui/Button';
import { Buttons } from '../../../ui/Buttons';
import { Outline } from '../../../ui/Outline';
import { Picture } from '../../../ui/Picture';
import { Spinner } from '../../../ui/Spinner';
import { Text } from '../../../ui/Text';
import { Colors, edge, space } from '../../../ui/theme';
import type { BannerChange } from './useBanner';

/**
 * Page works out from this height how far to scroll, and the home when to shade its header, so the
 * outline and the picture must both keep to it.
 */
export const bannerHeight = 280;

interface Props {
  tournament?: Tournament;
  change: BannerChange;
}

export function Banner({ tournament, change: { picked, isSaving, tryAgain, giveUp } }: Props) {
  // Holds the banner's place at full height, so the tabs below don't jump when the tournament
  // arrives.
  if (!tournament) return <Outline height={bannerHeight} round={0} />;
  return (
    <View>
      <Picture
        source={picked?.uri ?? tournament.tournament_banner_img}
        art={sportOf(tournament.sport_name).court}
        width="100%"
        height={bannerHeight}
      />
      {isSaving && (
        <View role="progressbar" aria-label="Saving the banner" style={[styles.veil, styles.saving]}>
          <Spinner size={36} />
        </View>
      )}
      {picked && !isSaving && (
        <View style={[styles.veil, styles.unsaved]}>
          <Text look="strong" center>
            This banner is not saved
          </Text>
          <Buttons>
            <Button title="Cancel" look="outline" onPress={giveUp} />
            <Button title="Try Again" onPress={tryAgain} />
          </Buttons>
        </View>
      )}
    </View>
  );
}

/**
 * Both veils cover the whole picture. The spinner sits in the middle, the words and buttons at the
 * lower end.
 */
const styles = StyleSheet.create({
  veil: { ...StyleSheet.absoluteFill, backgroundColor: Colors.blur },
  saving: { alignItems: 'center', justifyContent: 'center' },
  unsaved: { justifyContent: 'flex-end', gap: space.m, paddingBottom: space.l, paddingHorizontal: edge },
});
