import { push } from './pushes.ts';
import { notify } from './services/notifications.ts';
import type { KeptTournament } from './tournaments.ts';

interface News {
  title: string;
  description: string;
}

// From its organiser, as a notice and a push. Both lead to the tournament's home.
export function tellOfTournament(
  userId: string,
  { _id, user_id, tournament_formate }: KeptTournament,
  news: News,
) {
  const home = tournament_formate === 'group+ko' ? 'groupKnockoutHome' : 'KnockOutHome';
  notify(userId, { type: 'In App', ...news, from: user_id, redirectURL: home, redirectId: _id });
  push(userId, { title: news.title, body: news.description, data: { notificationFor: home, id: _id } });
}
