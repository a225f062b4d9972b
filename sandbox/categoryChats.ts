// A category's conversation: its organiser, its tournament's referees and its players.
import { ping } from './chatChannel.ts';
import { admit, conversations, letGo, messages, openConversation, without } from './conversations.ts';
import { playersIn, tournamentWith, type KeptCategory } from './tournaments.ts';

const about = ({ _id }: KeptCategory) => `category ${_id}`;

function peopleOf({ _id, tournament_id }: KeptCategory) {
  const { user_id, tournament_referee_ids = [] } = tournamentWith(tournament_id);
  return [user_id, ...tournament_referee_ids, ...playersIn(_id)];
}

// It opens when it is first needed: so the demo players' lists are not full of them.
export function chatOf(category: KeptCategory) {
  const { user_id, tournament_name } = tournamentWith(category.tournament_id);
  return (
    conversations.find({ about: about(category) }) ??
    openConversation({
      about: about(category),
      chatname: `${tournament_name} - ${category.ui_name_for_tournament || category.category_name.join(' ')}`,
      is_group: true,
      type: 'group',
      group_admin: user_id,
      users: peopleOf(category),
    })
  );
}

export function joinChat(category: KeptCategory, people: string[]) {
  admit(chatOf(category), people);
  ping(people, tournamentWith(category.tournament_id).user_id);
}

// Who played and is the referee stays, and the other way round.
export function leaveChat(category: KeptCategory, people: string[]) {
  letGo(chatOf(category), without(people, peopleOf(category)));
  ping(people, tournamentWith(category.tournament_id).user_id);
}

export function closeChat(category: KeptCategory) {
  const chat = conversations.find({ about: about(category) })?._id;
  if (!chat) return;
  messages.remove({ chat });
  conversations.remove({ _id: chat });
}
