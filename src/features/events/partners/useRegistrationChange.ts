/*
 * Carries out a change on the registration as it stands now, not as the page last showed it. The
 * player's entries are read again, a partner they have not seen yet is put before them, and the
 * request is then built from the newest entry.
 */
import { answered, type ApiResult } from '../../../services/apiResult';
import { getAllUTRegistration, type Registration } from '../../../services/events';
import { useAction } from '../../../shell/act';
import { keyOf } from '../../../shell/keys';
import { endWith } from '../../../shell/navigate';
import { saveWhole } from '../../../shell/saveWhole';
import { useUser } from '../../../store/store';
import { useIsHere } from '../../../ui/layers/navigation';
import { entryIn } from '../registration/useRegistration';
import { changeRegistration, unseenPartner, type Change } from './changeRegistration';
import { agreement, hostWarning } from './solo';

// A change that is taken ends at the player's events.
export function useRegistrationChange() {
  const userId = useUser()?._id ?? '';
  const isHere = useIsHere();

  const send = (known: Registration, change: Change) =>
    saveWhole(readEntry, [userId, known._id], {
      seen: known,
      // Undefined means there is nothing to ask. If the page showed Priya and Vikram is there now,
      // 'host' warns that Vikram would become the host, while other changes ask whether to go on
      // without him.
      conflict(newest, seen) {
        const name = unseenPartner(newest, change, seen);
        if (!name) return undefined;
        const isHost = change.is === 'host';
        return agreement(isHost ? hostWarning(name) : `${name} is your partner now. Go on without them?`);
      },
      write: newest => changeRegistration(newest, change),
    });

  return useAction(send, {
    changes: [keyOf(getAllUTRegistration)],
    // A player who has left the page while the request ran is not pulled over to their events.
    done: () => isHere() && endWith('myEvents'),
  });
}

/**
 * Reads the player's whole list and picks the entry out of it. A failed read is passed on as it
 * is, while an entry absent from a good list becomes a 404 made here.
 */
async function readEntry(userId: string, id: string): Promise<ApiResult<Registration>> {
  const events = await getAllUTRegistration(userId);
  if (!events.ok) return events;
  const entry = entryIn(events.data, id);
  return entry
    ? answered(entry)
    : { ok: false, status: 404, code: '', message: 'This registration is no longer yours.' };
}
