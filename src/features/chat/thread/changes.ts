/*
 * Applies reactions and deletions to a conversation's history, both those that arrive from others
 * and those the user makes. The first two functions are plain steps from one history to the next.
 * The maker below them asks the service, and on success runs the same steps on the local history
 * and tells the room, so that own and foreign changes take one path.
 */
import type { User } from '../../../services/accounts';
import { OUTCOME_UNKNOWN, type ApiResult } from '../../../services/apiResult';
import {
  addReactionMsg,
  deleteSingleMsg,
  removeReaction,
  updateReaction,
  type ChatDeletionNotice,
  type ChatMessage,
  type ChatReaction,
  type ChatReactionChange,
} from '../../../services/chat';
import { tellRoom } from '../../../services/live';
import { behind, blank, doubted, withChanged, without, type History } from './history';
import { asDeleted, asReacting, withReaction } from './message';

type Whom = ChatDeletionNotice['for'];

export const reacted = (history: History, change: ChatReactionChange) =>
  withChanged(history, [change.msgId], held => withReaction(held, change));

// What others delete for themselves changes nothing here.
export function deleted(history: History, notice: ChatDeletionNotice, userId: string) {
  // A notice names one message or several; both become a list.
  const ids = [notice.messageId].flat();
  if (notice.for === 'everyone') return behind(withChanged(history, ids, asDeleted));
  return notice.userId === userId ? behind(without(history, ids)) : history;
}

// What a user does to stored messages. The service first: what it has taken shows here at once, and is told to the room.
export function newChanges(
  room: string,
  user: () => User,
  change: (changed: (history: History) => History) => void,
) {
  // The id is fixed when the changes are made, whereas react() calls user() each time, so a new
  // name or picture shows in later reactions.
  const userId = user()._id;

  // Three ends are possible. Success runs the follow-up, an unknown outcome marks the history as
  // doubted because the service may have acted, and any other failure leaves the history alone.
  // The caller gets the answer in each case and can report it.
  async function once<Answer>(asking: Promise<ApiResult<Answer>>, taken: (answer: Answer) => void) {
    const answer = await asking;
    if (answer.ok) taken(answer.data);
    else if (answer.code === OUTCOME_UNKNOWN) change(doubted);
    return answer;
  }

  function tell(reaction: ChatReactionChange) {
    change(history => reacted(history, reaction));
    tellRoom('reactions', [{ ...reaction, room }]);
  }

  return {
    react({ _id: msgId, reaction }: ChatMessage, emoji: string) {
      // A user has one reaction per message here: an existing one is updated under its id, and
      // only without one is another added. Choosing a second emoji therefore replaces the first.
      const own = reaction?.find(({ user_id }) => user_id._id === userId);
      const asked = { emoji, user_id: userId };
      const user_id = asReacting(user());
      // The two answers are used differently. An update keeps the known id, while an addition
      // takes its id from the last reaction in the returned list, which relies on the service
      // putting new ones at the end. Later updates and removals need that id.
      return own
        ? once(updateReaction(msgId, { ...asked, reaction_id: own._id }), () =>
            tell({ type: 'update', msgId, 0: { _id: own._id, emoji }, user_id }),
          )
        : once(addReactionMsg(msgId, asked), all =>
            tell({ type: 'add', msgId, _id: all.at(-1)?._id ?? '', emoji, user_id }),
          );
    },

    takeBack: (msgId: string, { _id, emoji }: ChatReaction) =>
      once(removeReaction(msgId, { emoji, user_id: userId }), () =>
        tell({ type: 'remove', msgId, _id, emoji, msg_id: msgId, userId }),
      ),

    // The room hears of deletions for oneself too; deleted() ignores those on other users'
    // screens, yet applies them where the same user has the chat open on another device.
    remove(messageId: string[], whom: Whom) {
      const notice = { messageId, userId, for: whom };
      return once(deleteSingleMsg(notice), () => {
        change(history => deleted(history, notice, userId));
        tellRoom('deletedMsg', [{ ...notice, room }]);
      });
    },

    // The channel has no word for a clearing: any deletion makes open screens read again.
    cleared(whom: Whom) {
      // Asks nothing of the service, so it belongs after a clearing that has succeeded. The empty
      // id list below matches no message and leaves deleted() with nothing to do but mark the
      // history as behind.
      change(() => blank);
      if (whom === 'everyone') tellRoom('deletedMsg', [{ messageId: [], userId, for: whom, room }]);
    },
  };
}
