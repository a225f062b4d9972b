import { StyleSheet, View } from 'react-native';

import type { Tournament } from '../../../services/events';
import { Outline } from '../../../ui/Outline';
import { Picture } from '../../../ui/Picture';
import { Spinner } from '../../../ui/Spinner';
import { Colors } from '../../../ui/theme';
import { tournamentSport } from '../../events';

export const bannerHeight = 280;

interface Props {
  tournament?: Tournament;
  isSaving?: boolean; // another picture is on its way to the services
}

export function Banner({ tournament, isSaving }: Props) {
  if (!tournament) return <Outline height={bannerHeight} round={0} />;
  return (
    <View>
      <Picture
        source={tournament.tournament_banner_img}
        art={tournamentSport(tournament) === 'Padel' ? 'padel-court' : 'pickleball-court'}
        width="100%"
        height={bannerHeight}
      />
      {isSaving && (
        <View role="progressbar" aria-label="Saving the banner" style={styles.saving}>
          <Spinner size={36} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  saving: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.DarkBlur,
  },
});
