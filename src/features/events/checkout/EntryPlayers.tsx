/*
 * Shows who will play in the entry and lets the user change that: go alone, pick a partner from
 * the bottom sheet, or leave for the invitation form. It keeps no choices of its own: `entry`
 * comes in already derived, and each change goes back through `choose` as a partial update. Only
 * whether the sheet is open is held here.
 */
import { cut } from '../../../rules/cut';
import { nameOf } from '../../../rules/nameOf';
import type { User } from '../../../services/accounts';
import type { ClubEvent } from '../../../services/events';
import { sendCleverTapEvent } from '../../../shell/analytics';
import { navigateToScreen } from '../../../shell/navigate';
import { Checkbox } from '../../../ui/Checkbox';
import { useLayer } from '../../../ui/layers/useLayer';
import { Section } from '../../../ui/Section';
import { InviteLink } from '../partners/InviteLink';
import { AddPlayerBottomSheet } from '../partners/pickers';
import { agrees, soloPlayer, soloWarning } from '../partners/solo';
import type { Entry, Partner } from './choices';
import { Seats } from './Seats';
import type { Choose } from './useChoices';

interface Props {
  event: ClubEvent;
  user: User;
  entry: Entry;
  choose: Choose;
}

/**
 * A listed player has an `_id` and may bring a picture; an invited one is known by name alone.
 * Neither result carries the `id` by which a seat opens a profile.
 */
const faceOf = (player: Partner) =>
  '_id' in player
    ? { name: cut(nameOf(player), 15), picture: player.profile_url }
    : { name: cut(player.name, 15) };

export function EntryPlayers({
  event,
  user,
  entry: { byCategory, category, isSolo, partner },
  choose,
}: Props) {
  const picker = useLayer();
  const invite = () => navigateToScreen('InvitePartner', { id: event._id, from: byCategory ? 2 : 1 });
  // Logs nothing for an event with categories, where `byCategory` ends the expression.
  const log = (name: string, more?: object) =>
    byCategory || sendCleverTapEvent(name, { EventName: event.tournament_name, ...more });

  // The tick is stored before the warning is answered, so the box reacts at once; a refusal takes
  // it back. Unticking asks nothing.
  async function tickSolo(isTicked: boolean) {
    log('Checked Solo Player', { IsSolo: isTicked });
    choose({ isSolo: isTicked });
    if (isTicked && !(await agrees(soloWarning))) choose({ isSolo: false });
  }

  return (
    <Section isMinor title="Player's List">
      <Seats
        own={faceOf(user)}
        partner={partner && faceOf(partner)}
        isAlone={isSolo}
        invitation="+ Add Player"
        onAdd={() => {
          log('Event Add Player Clicked');
          picker.open();
        }}
        onRemove={() => choose({ partner: undefined })}
      />
      {!partner && category?.match_type?.[0] !== 'Singles' && (
        <Checkbox label={soloPlayer} isTicked={isSolo} onChange={tickSolo} />
      )}
      {!partner && !isSolo && (
        <InviteLink
          onPress={() => {
            log('Invite Partner Clicked');
            invite();
          }}
        />
      )}
      <AddPlayerBottomSheet
        eventId={event._id}
        isOpen={picker.isOpen}
        onClose={picker.close}
        onInvite={invite}
        onPick={player => {
          // `isSolo` can stay untouched, since the sheet opens only from the free seat, which is
          // drawn while it is false.
          choose({ partner: player });
          picker.close();
        }}
      />
    </Section>
  );
}
