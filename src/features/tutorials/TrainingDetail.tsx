/*
 * Plays the tutorial that was chosen, with the whole training list to step through.
 */
import { StyleSheet, View } from 'react-native';

import type { Tutorial } from '../../services/homeContent';
import { goBack } from '../../shell/navigate';
import { Screen } from '../../ui/Screen';
import { TutorialPlayer } from './TutorialPlayer';
import { useTutorials } from './tutorials';

export default function TrainingDetail({ selectedTutorial }: { selectedTutorial?: Tutorial }) {
  // Empty until the list has come; the player then falls back on the chosen tutorial. Its key
  // gives another choice a new player.
  const { data = [] } = useTutorials('training');
  return (
    <Screen title="Training" onBack={goBack}>
      <View style={styles.middle}>
        <TutorialPlayer key={selectedTutorial?._id} selected={selectedTutorial} tutorials={data} />
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({ middle: { flexGrow: 1, justifyContent: 'center' } });
