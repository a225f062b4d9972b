import type { ComponentType } from 'react';

import { Elsewhere } from '../../shell/Elsewhere';
import { Loaded } from '../../shell/Loaded';
import { goBack, replaceScreen } from '../../shell/navigate';
import { Outlines } from '../../ui/Outlines';
import { Screen } from '../../ui/Screen';
import { useTournament, type OfTournament } from './useTournament';

interface Props {
  id?: string; // an address may lack it
  title: string;
  Page: ComponentType<OfTournament>;
}

const toEvents = () => replaceScreen('AllEvent');

// Around a screen that is opened from a tournament's home, and drawn once the tournament is known.
export const TournamentPage = ({ id, ...props }: Props) =>
  id ? <Awaited key={id} id={id} {...props} /> : <Elsewhere go={toEvents} />;

function Awaited({ id, title, Page }: Required<Props>) {
  const loading = useTournament(id);
  if (loading.data)
    return <Page tournament={loading.data.tournament} isOrganiser={loading.data.isOrganiser} />;
  return (
    <Screen title={title} onBack={goBack}>
      <Loaded of={loading} name="The tournament" outline={<Outlines />}>
        {() => null}
      </Loaded>
    </Screen>
  );
}
