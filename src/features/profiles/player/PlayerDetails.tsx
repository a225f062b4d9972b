/*
 * Builds a player's details: matches, bought plans, analytics, frequent fellow players and
 * favourite clubs. The requests are made in usePlayerDetails, which the page calls and then
 * spreads into the component, so that the page can also hand the refresh to its list. The matches
 * appear as soon as they are there, without waiting for the profile. What stands below them waits
 * for the player and, in the owner's view, for the plans too.
 */
import { StyleSheet } from 'react-native';

import { isOn } from '../../../rules/configuration';
import type { Facility } from '../../../services/clubs';
import { getMyAllMatches } from '../../../services/matches';
import { useServiceQuery } from '../../../shell/load';
import { Loaded } from '../../../shell/Loaded';
import { navigateToScreen } from '../../../shell/navigate';
import { useStore, useUser } from '../../../store/store';
import { CardStrip, CardStripOutline } from '../../../ui/CardStrip';
import { Outline } from '../../../ui/Outline';
import { Outlines } from '../../../ui/Outlines';
import { Section } from '../../../ui/Section';
import { Text } from '../../../ui/Text';
import { radius, space } from '../../../ui/theme';
import { clubSize, ClubTile, useFavouriteClubs } from '../../clubs';
import { MatchCard, openNewMatch } from '../../matches';
import { BoughtPlans, useBoughtPlans } from '../../plans';
import { matchesIn, type PlayerFacts } from '../sport';
import { AnalyticsCard } from './AnalyticsCard';
import { CoPlayerTile, coPlayerSize } from './CoPlayerTile';

// What the tab needs besides the profile.
export function usePlayerDetails(id: string, { isOwn, when }: { isOwn: boolean; when: boolean }) {
  const matches = useServiceQuery(getMyAllMatches, [id], { when });
  // Plans are shown in the owner's view alone, so they are not asked for in any other.
  const plans = useBoughtPlans({ when: when && isOwn });
  // In another's view the second entry is simply false, which Promise.all takes as done, so no
  // plans are fetched by a refresh.
  return { matches, plans, refresh: () => Promise.all([matches.refresh(), isOwn && plans.refresh()]) };
}

/**
 * The hook's whole result is spread in, refresh included, though only matches and plans are read
 * here.
 */
interface Props extends ReturnType<typeof usePlayerDetails> {
  id: string;
  isOwn: boolean;
  player?: PlayerFacts; // once it has loaded
  /**
   * In lower case, and empty while none is chosen.
   */
  sport: string;
  /**
   * Used in the owner's view; in any other, "View all" opens a screen for the id instead.
   */
  onOwnMatches: () => void;
  onPlayer: (id: string) => void;
}

const idOf = ({ _id }: { _id: string }) => _id;

export function PlayerDetails({ id, isOwn, player, sport, matches, plans, onOwnMatches, onPlayer }: Props) {
  // Not the same as isOwn: users who look at themselves as others do have isUser true and isOwn
  // false. The matches are read by who the person is, the buttons by the view.
  const isUser = useUser()?._id === id;
  const hasAnalytics = useStore(state => isOn(state.UserInfo.socialConfig.player_analytics_disabled));
  // Serves two cases: the service gave no matches, or it gave some but none is left for the chosen
  // sport. In the second case Loaded has data and draws its children, which are these same words.
  const noMatches = <Nothing words="No matches available to show !" />;
  // The loading of plans counts only in the owner's view. Elsewhere their query is held back, and
  // its state must not keep the outline on screen.
  return (
    <>
      <CardStrip
        title="Matches"
        onCreate={isOwn ? openNewMatch : undefined}
        onViewAll={isOwn ? onOwnMatches : () => navigateToScreen('ViewMyMatches', { id })}
        items={matchesIn(sport, matches.data ?? [], { isUser })}
        idOf={idOf}
        card={match => <MatchCard size="small" match={match} wording="matchOfProfile" />}
        gap={15}
        instead={
          <Loaded of={matches} name="The matches" outline={<MatchOutline />} empty={noMatches}>
            {() => noMatches}
          </Loaded>
        }
      />
      {/* Plans that came late would push down what stands under them. */}
      {!player || (isOwn && plans.isLoading) ? (
        <CardStripOutline {...coPlayerSize} />
      ) : (
        <>
          {isOwn && <BoughtPlans plans={plans} />}
          {hasAnalytics && (
            <Section title="Analytics">
              <AnalyticsCard player={player} />
            </Section>
          )}
          <CardStrip
            title="Most Common Players"
            items={player.people_play_with ?? []}
            idOf={idOf}
            card={person => <CoPlayerTile person={person} onPress={() => onPlayer(person._id)} />}
            width={coPlayerSize.width}
            instead={<Nothing words="No common player to show !" />}
          />
          <FavouriteClubs clubs={player.fav_clubs ?? []} isOwn={isOwn} />
        </>
      )}
    </>
  );
}

// A press begins a match there. One of the user's own is gone as soon as its heart is.
function FavouriteClubs({ clubs, isOwn }: { clubs: Facility[]; isOwn: boolean }) {
  // In the owner's view the clubs are marked as favourites before isFavourite filters them, since
  // being in this list is what says so. The mark goes on copies, which leaves the profile's data
  // unchanged. Another's clubs are shown unfiltered and without hearts.
  const { isFavourite } = useFavouriteClubs();
  return (
    <CardStrip
      title="Favourite Clubs"
      items={isOwn ? clubs.map(club => ({ ...club, isFav: true })).filter(isFavourite) : clubs}
      idOf={idOf}
      card={club => (
        <ClubTile
          club={club}
          hasHeart={isOwn}
          onPress={() =>
            navigateToScreen('CreateMatches', { selectedMatchMode: 'public', facilityId: club._id })
          }
        />
      )}
      width={clubSize.width}
      instead={<Nothing words="No favourite clubs to show !" />}
    />
  );
}

const MatchOutline = () => (
  <Outlines count={1}>
    <Outline width="78%" height={246} round={radius.card} />
  </Outlines>
);

/**
 * The same quiet line serves the three strips that can be empty: matches, players and clubs.
 */
const Nothing = ({ words }: { words: string }) => (
  <Text tone="third" style={styles.nothing}>
    {words}
  </Text>
);

const styles = StyleSheet.create({ nothing: { paddingVertical: space.xs } });
