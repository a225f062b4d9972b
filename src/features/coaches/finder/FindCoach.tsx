/*
 * Shows the coach finder: a strip of coaches above a list of programmes, both narrowed by one
 * search. The search comes from the applied filter or, before there is one, from the club the page
 * was opened for. Changing it gives both queries new arguments, so coaches and programmes stay in
 * step. The page is one list whose first row holds everything above the programmes, and the
 * enquiry prompt floats over its end.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  getCoachFilter,
  getCoachProgramFilter,
  type CoachingProgram,
  type CoachProfile,
} from '../../../services/coaching';
import { useServiceQuery, type Loading } from '../../../shell/load';
import { Loaded } from '../../../shell/Loaded';
import { goBack, navigateToScreen } from '../../../shell/navigate';
import { EmptyList } from '../../../ui/EmptyList';
import { List, type ListHandle } from '../../../ui/List';
import { Outline } from '../../../ui/Outline';
import { Screen } from '../../../ui/Screen';
import { Section } from '../../../ui/Section';
import { radius, space } from '../../../ui/theme';
import { ViewAllButton } from '../../../ui/ViewAllButton';
import { coachSize } from '../CoachCard';
import { Coaches } from '../CoachStrips';
import { Cover } from '../Cover';
import { ProgramCard } from '../ProgramCard';
import { ProgramOutlines } from '../ProgramOutlines';
import { EnquiryModal, promptRoom } from './EnquiryModal';
import { FilterBottomSheet } from './FilterBottomSheet';
import { noFilter, searchOf, type Filter } from './search';

/**
 * The word also serves as that row's id and tells it from a programme in idOf and draw.
 */
const head = 'head'; // all that stands above the programmes is the list's first row

// Opened for a club it shows that one's, until a filter says otherwise.
export default function FindCoach({ id: clubId }: { id?: string }) {
  const [filter, setFilter] = useState<Filter>();
  // An applied filter replaces the club altogether. With clubId 'f1' the search is { facility:
  // 'f1' }; after a filter for Mumbai alone, its city is 'Mumbai' and its facility undefined.
  const search = filter ? searchOf(filter) : { facility: clubId };
  const coaches = useServiceQuery(getCoachFilter, [search]);
  const programs = useServiceQuery(getCoachProgramFilter, [search]);
  const list = useRef<ListHandle>(null);

  // The new results start at the top, since the old scroll position would point into a list that
  // is gone.
  function apply(wanted: Filter) {
    setFilter(wanted);
    list.current?.scrollToTop();
  }

  // The programmes are drawn as rows, so the foot's Loaded draws nothing for them and serves for
  // the outline, the failure and the empty message. The head's key is the search itself: a new
  // search mounts the head afresh, and nothing of the old strip's state carries over. Pulling down
  // refreshes both queries, and the promise ends when both have.
  return (
    <Screen
      overPicture
      title="Find Coach"
      onBack={goBack}
      scroll={false}
      actions={<FilterBottomSheet of="coaches" inForce={filter ?? noFilter} onApply={apply} />}
    >
      <List<CoachingProgram | typeof head>
        ref={list}
        rows={[head, ...(programs.data ?? [])]}
        idOf={row => (row === head ? head : row._id)}
        draw={row =>
          row === head ? (
            <Head key={JSON.stringify(search)} coaches={coaches} clubId={clubId} />
          ) : (
            <ProgramCard program={row} />
          )
        }
        foot={
          <Loaded
            of={programs}
            name="The programmes"
            outline={<ProgramOutlines count={1} />}
            empty={<EmptyList message="No Coaching Program Available" />}
          >
            {() => null}
          </Loaded>
        }
        onRefresh={() => Promise.all([coaches.refresh(), programs.refresh()])}
        contentContainerStyle={styles.content}
      />
      <EnquiryModal />
    </Screen>
  );
}

/**
 * The query's states go in as what the strip shows instead of coaches, so the heading and its note
 * stay in place meanwhile.
 */
const Head = ({ coaches, clubId }: { coaches: Loading<CoachProfile[]>; clubId?: string }) => (
  <View style={styles.head}>
    <Cover art="coaches" overlap={0.4} />
    <Coaches
      note="Find a coach suitable for you"
      coaches={coaches.data ?? []}
      hasViewAll={false}
      instead={
        <View style={styles.instead}>
          <Loaded
            of={coaches}
            name="The coaches"
            outline={outline}
            empty={<EmptyList message="No Coaches Available" />}
          >
            {() => null}
          </Loaded>
        </View>
      }
    />
    <Section
      title="Coaching Programs"
      action={
        <ViewAllButton
          of="Coaching Programs"
          onPress={() => navigateToScreen('OurCoachingPrograms', { id: clubId })}
        />
      }
    />
  </View>
);

/**
 * The list ends promptRoom early, so that its last programme can be scrolled clear of the prompt.
 * The minHeight is a coach card's, which keeps the programmes from moving up while there are no
 * cards.
 */
const styles = StyleSheet.create({
  content: { paddingTop: 0, paddingBottom: promptRoom },
  head: { gap: space.m },
  instead: { minHeight: coachSize.height },
  outline: { flexDirection: 'row', gap: space.m },
});

/**
 * Must stay below styles, which it reads as the module loads. Head may stand above both, because
 * it reads them only when it renders.
 */
const outline = (
  <View role="progressbar" aria-label="Loading" style={styles.outline}>
    <Outline {...coachSize} round={radius.card} />
    <Outline {...coachSize} round={radius.card} />
  </View>
);
