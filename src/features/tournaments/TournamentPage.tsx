import type { ComponentType } from 'react';

import { Elsewhere } from '../../shell/Elsewhere';
import { Loaded } from '../../shell/Loaded';
import { goBack, replaceScreen } from '../../shell/navigate';
import { Outlines } from '../../ui/Outlines';
import { Screen } from '../../ui/Screen';
import { useTournament, type OfTournament } from './useTournament';

interface Props<More> {
  id?: string; // an address may lack it
  title: string;
  Page: ComponentType<OfTournament & { more?: More }>;
  more?: More; // what else the page was opened with
}

const toEvents = () => replaceScreen('AllEvent');

// Around a screen that is opened from a tournament's home, and drawn once the tournament is known.
export const TournamentPage = <More,>({ id, ...props }: Props<More>) =>
  id ? <Awaited key={id} id={id} {...props} /> : <Elsewhere go={toEvents} />;

function Awaited<More>({ id, title, Page, more }: Props<More> & { id: string }) {
  const loading = useTournament(id);
  if (loading.data)
    return <Page tournament={loading.data.tournament} isOrganiser={loading.data.isOrganiser} more={more} />;
  return (
    <Screen title={title} onBack={goBack}>
      <Loaded of={loading} name="The tournament" outline={<Outlines />}>
        {() => null}
      </Loaded>
    </Screen>
  );
}
