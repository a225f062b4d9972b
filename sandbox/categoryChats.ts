// A category's conversation: its organiser and its players.
import { ping } from './chatChannel.ts';
import { admit, conversations, letGo, messages, openConversation, without } from './conversations.ts';
import { playersIn, tournamentWith, type KeptCategory } from './tournaments.ts';

const about = ({ _id }: KeptCategory) => `category ${_id}`;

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
      users: [user_id, ...playersIn(category._id)],
    })
  );
}

export function joinChat(category: KeptCategory, players: string[]) {
  admit(chatOf(category), players);
  ping(players, tournamentWith(category.tournament_id).user_id);
}

// The organiser stays, also after playing.
export function leaveChat(category: KeptCategory, players: string[]) {
  const { user_id } = tournamentWith(category.tournament_id);
  letGo(chatOf(category), without(players, [user_id]));
  ping(players, user_id);
}

export function closeChat(category: KeptCategory) {
  const chat = conversations.find({ about: about(category) })?._id;
  if (!chat) return;
  messages.remove({ chat });
  conversations.remove({ _id: chat });
}
