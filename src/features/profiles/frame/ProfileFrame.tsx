/*
 * Lays out a profile page as a single list: the head with the tabs is the first row, and the rows
 * of the chosen tab's body follow. The caller owns the profile, the sport and the tab; the only
 * state kept here is the head's measured height, which sets how long the page must be at least.
 * Row positions and refreshing are joined here, so that a body needs to know nothing of the head
 * above it.
 */
import { useState, type ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { told } from '../../../rules/told';
import type { Loading } from '../../../shell/load';
import { Loaded } from '../../../shell/Loaded';
import { goBack } from '../../../shell/navigate';
import { SportFilter } from '../../../shell/SportFilter';
import { EmptyList } from '../../../ui/EmptyList';
import { List } from '../../../ui/List';
import { Screen } from '../../../ui/Screen';
import { Tabs } from '../../../ui/Tabs';
import { edge, height, space } from '../../../ui/theme';
import { HeadOutline } from './HeadOutline';
import type { TabBody } from './tabBody';

// In the place of "Back", on a tab's first screen.
export interface TopRow {
  header?: ReactNode;
  actions?: ReactNode;
}

/**
 * All that the frame itself reads of a profile. Either part may be missing, and the screen is then
 * called "Profile".
 */
interface Named {
  metadata?: { name?: string };
}

interface Props<Profile, Title extends string> {
  profile: Loading<Profile>;
  /**
   * Its mere presence takes away the back action, even when both of its fields are empty.
   */
  topRow?: TopRow;
  sport: string;
  onSport: (sport: string) => void;
  tabs: readonly Title[];
  tab: Title;
  onTab: (tab: Title) => void;
  body: TabBody;
  knownBio?: string; // keeps its room while the profile loads
  hasButtons?: boolean;
  children: (profile: NonNullable<Profile>) => ReactNode; // all that stands above the tabs
}

// A player's or a club's page. It is one list, whichever tab is chosen: its first row holds the head and the tabs.
export function ProfileFrame<Profile extends Named | undefined, Title extends string>({
  profile,
  topRow,
  sport,
  onSport,
  tabs,
  tab,
  onTab,
  body,
  knownBio,
  hasButtons = true,
  children,
}: Props<Profile, Title>) {
  // The head's height is 0 until the first layout, and is measured again whenever it changes, as
  // with a longer bio. It feeds minHeight below: a head of 500 in a window of 800, with fixed
  // heights that sum to 200, gives 1100.
  const window = useWindowDimensions();
  const [headHeight, setHeadHeight] = useState(0);

  // The tabs stand outside Loaded, so they can be pressed while the profile is still loading or is
  // not there.
  const head = (
    <View onLayout={({ nativeEvent }) => setHeadHeight(nativeEvent.layout.height)}>
      <View style={styles.head}>
        <Loaded
          of={profile}
          name="The profile"
          outline={<HeadOutline bio={knownBio} hasButtons={hasButtons} />}
          empty={<EmptyList message="This profile is not there" />}
        >
          {children}
        </Loaded>
      </View>
      <Tabs titles={tabs} chosen={tab} onChoose={onTab} />
    </View>
  );

  // However little a tab holds, the tabs stay where they were pressed.
  const minHeight = headHeight + window.height - height.header - height.tabBar - height.touch;
  // The head is row 0, so positions shift by one before the body hears of them: rows 0 to 5 on
  // screen become 0 to 4, and the head alone gives 0 and 0. A refresh waits for the profile and
  // the body together; a body without refresh adds undefined, which Promise.all takes as done.
  return (
    <Screen
      scroll={false}
      name={told(profile.data?.metadata?.name) || 'Profile'}
      onBack={topRow ? undefined : goBack}
      header={topRow?.header}
      actions={
        <>
          {topRow?.actions}
          <SportFilter selectedSport={sport} setSelectedSport={onSport} />
        </>
      }
    >
      <List
        rows={[{ id: 'head', content: head }, ...body.rows]}
        idOf={({ id }) => id}
        draw={({ content }) => content}
        gap={0}
        onShown={(first, last) => body.onShown?.(Math.max(first - 1, 0), Math.max(last - 1, 0))}
        onRefresh={() => Promise.all([profile.refresh(), body.refresh?.()])}
        contentContainerStyle={[styles.page, { minHeight }]}
      />
    </Screen>
  );
}

/**
 * The list has no padding at the top or sides: the head brings its own, and a body's rows decide
 * for themselves, which lets a grid reach the edges.
 */
const styles = StyleSheet.create({
  page: { paddingTop: 0, paddingHorizontal: 0 },
  head: { gap: space.l, paddingTop: space.xs, paddingBottom: space.m, paddingHorizontal: edge },
});
