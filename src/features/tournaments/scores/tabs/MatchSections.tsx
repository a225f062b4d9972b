/*
 * Shows one of a tournament's match lists as titled strips of cards, each card with its own share
 * action. The list name picks the loader and the share wording from one table, and the caller
 * supplies the card, so the tabs differ only in these props. The loaded matches are grouped by
 * groupMatches, and Loaded decides between outline, empty message and strips. Lists for scoring
 * open at the first match that is not locked yet.
 */
import type { ReactElement } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';

import { shareAnywhere } from '../../../../platform/sharing';
import { shareText } from '../../../../rules/shareText';
import { DEEPLINK_ENDPOINT } from '../../../../services/settings';
import {
  getUpdateScore,
  matchList,
  mymatches,
  type TournamentMatch,
} from '../../../../services/tournamentMatches';
import { useServiceQuery } from '../../../../shell/load';
import { Loaded } from '../../../../shell/Loaded';
import { CardStrip, CardStripOutline } from '../../../../ui/CardStrip';
import { EmptyList } from '../../../../ui/EmptyList';
import { space } from '../../../../ui/theme';
import type { CardProps } from '../card/CardFrame';
import { TabPage } from '../../TabPage';
import { firstToScore, groupMatches } from './groupMatches';

// What tells the lists apart, their cards aside.
const lists = {
  all: { load: matchList, wording: 'tournamentMatch', shareTitle: 'Share via' },
  toScore: { load: getUpdateScore, wording: 'matchToScore', shareTitle: 'Share via' },
  toScoreInGroup: { load: getUpdateScore, wording: 'tournamentMatch', shareTitle: 'Share via' },
  mine: { load: mymatches, wording: 'tournamentMatch', shareTitle: 'Share Match' },
} as const;

/**
 * The part of a tournament on show. A groupId changes what the services are asked for, while a
 * categoryId only filters their answer.
 */
export interface Stage {
  tournamentId: string;
  categoryId?: string; // with a group; otherwise the whole tournament
  groupId?: string;
}

interface Props extends Stage {
  list: keyof typeof lists;
  /**
   * Called as a function for each match and not mounted as a component, so it must not use hooks
   * itself. The element it returns may.
   */
  card: (props: CardProps) => ReactElement;
}

// A tournament's matches: a titled row of cards for each category.
export function MatchSections({ list, tournamentId, categoryId, groupId, card }: Props) {
  // toScore and toScoreInGroup load through the same service and differ only in wording, which
  // decides how shareText reads start_time: as an instant for matchToScore, as a clock time for
  // tournamentMatch.
  const { load, wording, shareTitle } = lists[list];
  // Under the same name as the home's own look at it, which has no group.
  const matches = useServiceQuery(load, groupId ? [tournamentId, groupId] : [tournamentId]);
  // On a window 400 wide this is 352. Outline and cards share it, so the strip keeps its card
  // width when the matches arrive.
  const width = 0.88 * useWindowDimensions().width;
  const sections = matches.data && groupMatches(matches.data, categoryId);

  function share(match: TournamentMatch) {
    const { message, url } = shareText(wording, match, { site: DEEPLINK_ENDPOINT });
    // A share that fails is only logged, and the list stays as it is.
    shareAnywhere({ title: shareTitle, message, url }).catch(error =>
      console.warn('A match was not shared', error),
    );
  }

  // Loaded gets the sections in place of the raw matches, so an answer with matches of other
  // categories only reaches it as an empty list. Titles can serve as keys because groupMatches
  // makes one section for each title.
  return (
    <TabPage style={styles.page}>
      <Loaded
        of={{ ...matches, data: sections }}
        name="The matches"
        outline={<CardStripOutline width={width} height={260} />}
        empty={<EmptyList message="No Matches Available" />}
      >
        {sections =>
          sections.map(({ title, data }) => (
            <CardStrip
              key={title}
              title={title}
              note={`Match Count: ${data.length}`}
              items={data}
              idOf={({ _id }) => _id}
              card={(match, index) => card({ match, index, onShare: () => share(match) })}
              width={width}
              gap={15}
              startsAt={load === getUpdateScore ? firstToScore(data) : 0}
            />
          ))
        }
      </Loaded>
    </TabPage>
  );
}

// The last cards can be scrolled out from under a floating button.
const styles = StyleSheet.create({ page: { paddingTop: space.xs, paddingBottom: 88 } });
