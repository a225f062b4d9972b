import { admit, conversations, openConversation, without } from './conversations.ts';
import { collection } from './store.ts';
import type { KeptCategory, KeptTournament } from './tournaments.ts';

// Who had entered when a category's conversation last followed it.
const followed = collection<{ _id: string; players: string[] }>('categoryChats');

// The organiser and the category's players. It opens at the first look, and follows the teams at each later one.
// Who has left it stays out.
export function chatOfCategory(tournament: KeptTournament, category: KeptCategory, players: string[]) {
  const about = `category ${category._id}`;
  const organiser = tournament.user_id;
  const group = { about, is_group: true, type: 'group' as const, group_admin: organiser };
  const chat = conversations.find({ about }) ?? openConversation({ ...group, users: [organiser] });
  const before = followed.get(category._id)?.players;
  if (before?.join() === players.join()) return chat._id;

  const name = category.ui_name_for_tournament || category.category_name.join(' ');
  const { users } = admit(chat, without(players, before ?? []));
  conversations.change(chat._id, {
    chatname: chat.chatname ?? `${tournament.tournament_name} - ${name}`,
    users: without(users, without(before, [organiser, ...players])),
  });
  followed.put({ _id: category._id, players });
  return chat._id;
}
