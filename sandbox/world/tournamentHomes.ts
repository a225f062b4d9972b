// A tournament whose categories stand in every way for the first player, and one at a place that no map knows.
import { fixtures } from '../draws/records.ts';
import { personId } from './people.ts';
import { drawAndPublish, enterTeams, matchId } from './play.ts';
import { categoryId, school, seedTournament } from './tournaments.ts';

/**
 * The name also makes the ids of the tournament and its categories, so the entries below must use
 * the same constant.
 */
const banyan = 'Banyan Doubles';
const contact_details = { name: 'Farida Contractor', phone: '+919845012277', email: 'yard@quillo.example' };

// By the players' numbers.
const entrants = {
  'Mens Doubles': ['7 8', '9 15'],
  'Mixed Doubles': ['1 4', '5 6'],
  'Open Doubles': ['10 11', '12 13'],
  'Open Single': ['7', '8', '9'],
};

export function seedTournamentHomes(now: Date) {
  // Open Doubles takes two teams and gets exactly two below, so it is full. Seniors Doubles has no
  // entrants and stays empty.
  seedTournament(
    {
      tournament_name: banyan,
      inDays: 38,
      tournament_formate: 'round robin',
      tournament_description:
        'Everybody plays everybody, and nobody goes home before the filter coffee. The rules: https://quillo.example/rules',
      tournament_banner_img: 'media:/pictures/club-clay.svg',
      tournament_referee_ids: [personId(5)],
      contact_details,
      prizes: [25000],
      categories: [
        { category_name: ['Mens', 'Doubles'], above: 'Above 15', gender_filter: 'Male', fee: 1000 },
        { category_name: ['Mixed', 'Doubles'], fee: 1000 },
        { category_name: ['Open', 'Doubles'], max_registration: 2, fee: 1000 },
        { category_name: ['Open', 'Single'], fee: 500 },
        {
          category_name: ['Seniors', 'Doubles'],
          ui_name_for_tournament: 'Old Hands',
          above: 'Above 45',
          fee: 500,
        },
      ],
    },
    now,
  );
  // The school's details are spread first and then overridden, so the court count and hours stay
  // while the name and location change. Blank coordinates leave the place without a point on a
  // map.
  seedTournament(
    {
      tournament_name: 'Terrace Open',
      inDays: 40,
      popup_venue_details: { ...school, name: 'Sunrise Towers, the terrace', location: { lat: '', lon: '' } },
      contact_details,
      prizes: [],
      categories: [{ category_name: ['Open', 'Single'], fee: 0 }],
    },
    now,
  );

  // The keys must match the category names joined by a space, as categoryId builds its ids from
  // them. Runs after the seeding, because enterTeams looks the category up.
  for (const [category, written] of Object.entries(entrants)) {
    // '7 8' becomes the numbers 7 and 8 and then two person ids; a lone '7' becomes a team of one.
    const players = written.map(team => team.split(' ').map(Number).map(personId));
    enterTeams(categoryId(banyan, category), players);
  }
  const singles = categoryId(banyan, 'Open Single');
  // Needs the three entrants from the loop above, since the draw is made from the teams in store.
  drawAndPublish(singles); // which closes it
  // Three players who all meet once make three matches, so this is the last of them. It loses its
  // times after the draw, which would otherwise have set them.
  fixtures.change(matchId(singles, 3), { start_time: '', end_time: '' });
}
