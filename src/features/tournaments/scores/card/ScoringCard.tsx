import { StyleSheet, View } from 'react-native';

import { sportOf } from '../../../../rules/sports';
import { navigateToScreen } from '../../../../shell/navigate';
import { errorToast } from '../../../../shell/toast';
import { Button } from '../../../../ui/Button';
import { Icon } from '../../../../ui/Icon';
import { IconButton } from '../../../../ui/IconButton';
import { scoreOf } from '../../../matches';
import { isCroatia, isLocked, takesMoreSets } from '../scoreSheet';
import { teamsOf } from '../teams';
import { AddSet, TeamsBoard } from '../TeamsBoard';
import { Rule, ShareArrow, SmallReferee, TwoLineButton } from './barParts';
import { CardFrame, type CardProps } from './CardFrame';
import { matchWords } from './matchWords';
import { useLocking } from './useLocking';

interface Props extends CardProps {
  tournamentId: string;
  onAppoint: () => void;
}

// A match as those see it who may enter its score and appoint its referee. A croatia match has a screen for the score.
export function ScoringCard({ tournamentId, match, index, onShare, onAppoint }: Props) {
  const entry = useLocking(tournamentId, match);
  const words = matchWords(match, index);
  const of = words.name;
  const isScoredHere = !isCroatia(match) && !isLocked(match);
  const isOpen = isScoredHere && entry.isOpen;

  function referee() {
    const who = match.match_referee;
    if (who) return <SmallReferee title="Match Referee" who={who} of={of} onPress={onAppoint} />;
    if (!isCroatia(match))
      return <TwoLineButton title="+ Match Referee" of={of} width={58} onPress={onAppoint} />;
    return (
      <IconButton icon="plus" label={`Add match referee: ${of}`} look="round" size={32} onPress={onAppoint} />
    );
  }

  function buttons() {
    if (isCroatia(match)) {
      const open = () => navigateToScreen('updatePoints', { id: tournamentId, match_id: match._id });
      return (
        <>
          <Rule />
          <TwoLineButton title="Update Score & Points" of={of} width={104} isMain onPress={open} />
        </>
      );
    }
    if (!isOpen) {
      const open = isScoredHere ? entry.open : () => errorToast('Match is completed');
      return <Button title="Update Score" of={of} look="accent" size="snug" onPress={open} />;
    }
    return (
      <>
        <Button
          title="Cancel"
          of={of}
          look="outline"
          size="snug"
          disabled={entry.isSaving}
          onPress={entry.close}
        />
        <View style={styles.update}>
          <Button title="Update" of={of} size="snug" busy={entry.isSaving} onPress={entry.save} />
        </View>
      </>
    );
  }

  return (
    <CardFrame
      match={match}
      words={words}
      isEditable
      bar={
        <>
          <SmallReferee title="Chief Referee" who={match.chief_referee} />
          <View style={styles.referee}>{!isOpen && referee()}</View>
          {buttons()}
          <Icon name={sportOf(match.sport_name ?? 'padel').icon} size={16} />
          <ShareArrow of={of} onPress={onShare} />
        </>
      }
    >
      <TeamsBoard teams={teamsOf(match)} sets={scoreOf(match)} entry={isOpen ? entry : undefined} />
      {isScoredHere && takesMoreSets(match.match_score) && <AddSet of={of} onPress={entry.addSet} />}
    </CardFrame>
  );
}

const styles = StyleSheet.create({
  referee: { flex: 1, alignItems: 'flex-start' },
  update: { width: 80 }, // with its spinner too
});
