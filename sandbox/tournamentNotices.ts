import { push } from './pushes.ts';
import { notify } from './services/notifications.ts';
import { named, type KeptTournament } from './tournaments.ts';

interface News {
  title: string;
  description: string;
  from?: string; // its organiser unless told
}

// As a notice and a push. Both lead to the tournament's home.
export function tellOfTournament(
  userId: string,
  { _id, user_id, tournament_formate }: KeptTournament,
  news: News,
) {
  const home = tournament_formate === 'group+ko' ? 'groupKnockoutHome' : 'KnockOutHome';
  notify(userId, { type: 'In App', from: user_id, ...news, redirectURL: home, redirectId: _id });
  push(userId, { title: news.title, body: news.description, data: { notificationFor: home, id: _id } });
}

export const tellAdded = (userId: string, tournament: KeptTournament, from = tournament.user_id) =>
  tellOfTournament(userId, tournament, {
    title: 'You are in a tournament',
    description: `${named(from).fullName} has added you to ${tournament.tournament_name}.`,
    from,
  });

export const tellTakenOut = (userId: string, tournament: KeptTournament) =>
  tellOfTournament(userId, tournament, {
    title: 'You are out of a tournament',
    description: `${named(tournament.user_id).fullName} has taken you out of ${tournament.tournament_name}.`,
  });
