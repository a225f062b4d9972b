/*
 * Lists the players of a registration and lets them change who plays. `controlsOf` decides which
 * controls appear, from the registration, the viewer and the state kept here, and the markup only
 * asks `has` for each. Changes sent from here go through the one `run` of `useRegistrationChange`,
 * so `isRunning` holds back the other controls while a request is under way. Crossing out a
 * partner is the exception: it sends nothing.
 */
import { useState } from 'react';

import type { Registration } from '../../../services/events';
import { navigateToScreen } from '../../../shell/navigate';
import { useUser } from '../../../store/store';
import { Button } from '../../../ui/Button';
import { Checkbox } from '../../../ui/Checkbox';
import { IconButton } from '../../../ui/IconButton';
import { useLayer } from '../../../ui/layers/useLayer';
import { Section } from '../../../ui/Section';
import { AddPlayerBottomSheet, PairPlayerBottomSheet } from '../partners/pickers';
import { agrees, hostWarning, soloPlayer, soloWarning } from '../partners/solo';
import { useRegistrationChange } from '../partners/useRegistrationChange';
import { controlsOf, hasPartnerRow, type Control } from './controls';
import { Cross, FreeRow, PartnerLevelCard, partnerName, PlayerLevelCard } from './playerRows';

interface Props {
  registration: Registration;
  /**
   * When true, `controlsOf` returns an empty list and the section only shows the players.
   */
  isConfirmation: boolean;
}

export function RegisteredPlayers({ registration, isConfirmation }: Props) {
  const user = useUser() ?? undefined;
  const [isEditing, setEditing] = useState(false);
  // Known to this page alone. It turns the partner's row into a free one, and the registration
  // keeps its partner until another is picked and sent.
  const [isCrossedOut, setCrossedOut] = useState(false);
  // Keeps the box ticked from the question until the service has answered, since the registration
  // itself says nothing of it meanwhile.
  const [isGoingSolo, setGoingSolo] = useState(false);
  const partners = useLayer();
  const pairs = useLayer();
  const { run, isRunning } = useRegistrationChange();

  const { tournament_id: eventId, host, team } = registration;
  const partner = partnerName(registration);
  // Worked out anew on each render, so the controls follow the local state at once: pressing the
  // pencil is enough to bring up the crosses.
  const controls = controlsOf(registration, user?._id ?? '', { isConfirmation, isEditing, isCrossedOut });
  const has = (control: Control) => controls.includes(control);

  // The warning names the partner this page shows. If the newest entry has a different one,
  // `useRegistrationChange` has a question of its own before the host is changed.
  async function handOver() {
    if (await agrees(hostWarning(partner))) run(registration, { is: 'host' });
  }

  // The tick is set before the question and taken off afterwards, whether the player declined, the
  // change failed or it went through. `run` is awaited here so that the tick outlasts the request.
  async function goSolo() {
    setGoingSolo(true);
    if (await agrees(soloWarning)) await run(registration, { is: 'solo' });
    setGoingSolo(false);
  }

  // The free row and the partner's row exclude each other, so a partner who declined or was
  // crossed out gives way to the button for adding one. The solo box reacts to ticking only;
  // unticking it does not call off a change already begun. Without a `host` on the registration,
  // the first card shows the signed-in user.
  return (
    <Section
      title={team ? 'Registered Players' : 'Registered Player'}
      action={
        has('edit') && (
          <IconButton
            icon="pencil-simple"
            label="Edit the players"
            size={20}
            onPress={() => setEditing(true)}
          />
        )
      }
    >
      <PlayerLevelCard user={host ?? user}>
        {has('pair') && <Button title="PAIR" size="small" onPress={pairs.open} />}
        {has('handOver') && (
          <Cross label={`Make ${partner} the host`} disabled={isRunning} onPress={handOver} />
        )}
      </PlayerLevelCard>
      {has('add') && <FreeRow onPress={partners.open} />}
      {!has('add') && hasPartnerRow(registration) && (
        <PartnerLevelCard player={registration}>
          {has('unpair') && (
            <Button
              title="UNPAIR"
              look="danger"
              size="small"
              busy={isRunning}
              onPress={() => run(registration, { is: 'unpair' })}
            />
          )}
          {has('crossOut') && (
            <Cross label={`Remove ${partner}`} disabled={isRunning} onPress={() => setCrossedOut(true)} />
          )}
          {has('withdraw') && (
            <Cross
              label="Withdraw as partner"
              disabled={isRunning}
              onPress={() => run(registration, { is: 'withdraw' })}
            />
          )}
        </PartnerLevelCard>
      )}
      {has('solo') && (
        <Checkbox label={soloPlayer} isTicked={isGoingSolo} onChange={isTicked => isTicked && goSolo()} />
      )}
      <AddPlayerBottomSheet
        eventId={eventId}
        isOpen={partners.isOpen}
        busy={isRunning}
        onClose={partners.close}
        onInvite={() => navigateToScreen('InvitePartner', { id: eventId, event: registration })}
        onPick={({ _id }) => run(registration, { is: 'partner', partner_id: _id })}
      />
      <PairPlayerBottomSheet
        eventId={eventId}
        isOpen={pairs.isOpen}
        busy={isRunning}
        onClose={pairs.close}
        onPick={({ _id }) => run(registration, { is: 'pair', partner_id: _id })}
      />
    </Section>
  );
}
