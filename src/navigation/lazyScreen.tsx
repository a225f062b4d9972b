import { useEffect, useState, type ComponentType } from 'react';

import type { Tab } from '../shell/destinations';
import { goBack } from '../shell/navigate';
import { FailedCard } from '../ui/FailedCard';
import { FrameFirst } from '../ui/FrameFirst';
import { Screen } from '../ui/Screen';
import type { Routes } from './routes';

type ScreenOf<Params> = ComponentType<Params extends undefined ? object : NonNullable<Params>>;

export interface LazyScreen<Params = unknown> {
  component: ComponentType<{ route: { params?: object } }>;
  first?: Partial<Params>; // hold unless the navigation brings its own
  fetch: () => Promise<unknown>;
  tab: Tab; // where it lies after a reload, unless a link leads to it
  over?: keyof Routes; // the page below it then, of the same id
  animation?: 'slide_from_left'; // all others come from the right
}

// A feature's screens come through one door, with all that they share: nothing of it is part of the app's start.
export const door =
  <Screens,>(tab: Tab, open: () => Promise<Screens>, over?: keyof Routes) =>
  <Params,>(
    pick: (screens: Screens) => ScreenOf<Params>,
    first?: NoInfer<Partial<Params>>,
  ): LazyScreen<Params> => ({ ...lazyScreen(async () => pick(await open())), tab, over, first });

// The screens that the app opens with need no door.
export function atStart(First: ComponentType): LazyScreen<undefined> {
  const FirstScreen = () => <First />;
  return { component: FirstScreen, fetch: async () => {}, tab: 'Home' };
}

// A screen's code is fetched when the screen is first opened. Its route's parameters are its properties.
function lazyScreen<Params>(load: () => Promise<ScreenOf<Params>>) {
  const fetched: { screen?: ComponentType<object> } = {};
  const fetch = async () => (fetched.screen ??= (await load()) as ComponentType<object>);

  function LazyScreen({ route }: { route: { params?: object } }) {
    const [Opened, setOpened] = useState(() => fetched.screen);
    const [isMissing, setMissing] = useState(false);

    useEffect(() => {
      if (Opened || isMissing) return;
      fetch().then(
        screen => setOpened(() => screen),
        () => setMissing(true),
      );
    }, [Opened, isMissing]);

    if (Opened)
      return (
        <FrameFirst>
          <Opened {...route.params} />
        </FrameFirst>
      );
    if (!isMissing) return <Screen />;
    return (
      <Screen onBack={goBack}>
        <FailedCard
          title="This page did not load"
          reason="Check your connection and try once more."
          onRetry={() => setMissing(false)}
        />
      </Screen>
    );
  }

  return { component: LazyScreen, fetch };
}
