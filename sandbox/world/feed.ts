/*
 * Fills the feed with posts, their likes and comments, and stories, all dated back from the moment
 * handed in, so that the feed is equally fresh on any day. Hand-written posts and a generated
 * diary run through one loop, and likes and comments hang on the id that comes back from storing
 * their post. Authors are written as numbers and turned into account ids on the way.
 */
import { minutes } from '../clock.ts';
import { comments, likes, posts, stories } from '../posts.ts';
import { seededId } from '../store.ts';
import { matchId } from './matches.ts';
import { clubAccountId, personId } from './people.ts';

// Persons go by their numbers: 1 is 9000000001, and follows 2, 4, 5 and the club.
interface SeededPost {
  /**
   * Goes into the post's id, so no two posts may share a name, those of the diary included.
   */
  name: string;
  by: number | 'club';
  hoursAgo: number;
  caption?: string;
  location?: string;
  media?: string[]; // pictures by name, or 'video'
  likedBy?: number[];
  said?: [by: number, text: string][];
}

/**
 * The order of this list sets no dates: 'draw' is 7 hours old and stands after a post of 60.
 */
const told: SeededPost[] = [
  {
    name: 'match point',
    by: 2,
    hoursAgo: 2,
    caption:
      'Match point saved twice, and then Rohan found the corner. 6-4, 3-6, 7-5. Same four next Saturday, and the losers bring the balls. #padelnights',
    location: 'Baseline Padel Club',
    media: ['post', 'club-blue', 'club-clay'],
    likedBy: [3, 4, 5, 6, 14],
    said: [
      [4, 'That last lob was mean.'],
      [1, 'I only closed my eyes and swung.'],
      [5, 'Lovely footwork, all four of you.'],
    ],
  },
  {
    name: 'strings',
    by: 1,
    hoursAgo: 5,
    caption: 'Does anybody know who repairs rackets near Indiranagar?',
    location: 'Indiranagar',
    likedBy: [2, 4],
    said: [[2, 'The shop behind the metro station. Two days.']],
  },
  {
    name: 'rally',
    by: 4,
    hoursAgo: 9,
    caption: 'The longest rally of the week. #padelnights',
    media: ['video'],
    likedBy: [1, 2],
  },
  {
    name: 'new turf',
    by: 'club',
    hoursAgo: 20,
    caption: 'New turf on Court 1. Opening hours: https://quillo.example/baseline',
    media: ['club-blue'],
    likedBy: [2, 3, 7],
  },
  {
    name: 'lesson',
    by: 5,
    hoursAgo: 27,
    caption: 'The bandeja in four minutes: https://youtu.be/bandeja4min #coaching',
    likedBy: [4],
  },
  {
    name: 'free place',
    by: 2,
    hoursAgo: 31,
    caption: `One place is still free. Join us! https://quillo.example/mm/${matchId('evening with friends')}`,
    media: ['club-green'],
  },
  { name: 'first win', by: 1, hoursAgo: 50, caption: 'First win on clay.', media: ['club-clay', 'post'] },
  { name: 'no words', by: 4, hoursAgo: 60, location: '', media: ['story'] },
  { name: 'draw', by: 3, hoursAgo: 7, caption: 'The draw is out. #monsoondoubles', media: ['club-green'] },
  {
    name: 'sunday',
    by: 6,
    hoursAgo: 12,
    caption: 'Sunday, 7 am, nobody late. #padelnights',
    media: ['post'],
  },
];

/**
 * Entry 17 of the diary, traced: 72 + 17 * 24 = 480 hours ago, 'Day 1', drills[1] is 'Lobs',
 * courts[2] is 'club-blue', and person 4 writes. Where at % 4 is 3, the entry has no picture, and
 * slice(3) leaves it no likes either.
 */
const drills = ['Volleys', 'Lobs', 'Serves', 'Walls'];
const courts = ['club-green', 'club-clay', 'club-blue'];

// They fill three pages, numbered so that a missing or doubled one shows.
const diary = Array.from({ length: 18 }, (_, at): SeededPost => ({
  name: `diary ${at}`,
  by: [5, 2, 4][at % 3] ?? 5,
  hoursAgo: 72 + at * 24,
  caption: `Day ${18 - at} of practice. ${drills[at % drills.length]} today. #practice`,
  media: at % 4 === 3 ? [] : [courts[at % courts.length] ?? 'post'],
  likedBy: [2, 4, 5].slice(at % 4),
}));

/**
 * A row's place goes into the story's id, so new rows belong at the end.
 */
const seededStories: [by: number, hoursAgo: number, medium: string][] = [
  [2, 3, 'story'],
  [2, 2, 'post'],
  [2, 1, 'video'],
  [4, 2, 'club-clay'],
  [3, 1, 'club-green'],
];

/**
 * 'video' is a reserved word for the one clip, so no picture can go by that name.
 */
const addressOf = (medium: string) =>
  medium === 'video' ? 'media:/videos/rally.webm' : `media:/pictures/${medium}.svg`;
const typeOf = (medium: string) => (medium === 'video' ? 'video' : 'image');
const before = (now: Date, hours: number) => now.getTime() - hours * 60 * minutes;

export function seedPosts(now: Date) {
  for (const post of [...told, ...diary]) {
    // Defaults step in only for what is missing: 'rally' gets 'Bengaluru', but 'no words' keeps
    // its empty location.
    const { name, by, hoursAgo, caption, location = 'Bengaluru', media = [], likedBy = [], said = [] } = post;
    const timestamp = before(now, hoursAgo);
    const { _id: postId } = posts.put({
      _id: seededId(`post ${name}`),
      userId: by === 'club' ? clubAccountId : personId(by),
      caption,
      location,
      timestamp,
      media: media.map(addressOf),
      mediaTypes: media.map(typeOf),
    });
    likedBy.forEach(person => likes.add({ postId, userId: personId(person) }));
    // Comments follow the post in steps of 20 minutes: under 'match point', two hours old, they
    // are 100, 80 and 60 minutes old. A post must be older than its comments take, or the last
    // ones lie in the future.
    said.forEach(([person, text], at) => {
      const written = new Date(timestamp + (at + 1) * 20 * minutes);
      comments.add({ postId, userId: personId(person), text, timestamp: written.toISOString() });
    });
  }
}

export function seedStories(now: Date) {
  seededStories.forEach(([by, hoursAgo, medium], at) =>
    stories.put({
      _id: seededId(`story ${at}`),
      userId: personId(by),
      media: addressOf(medium),
      mediaType: typeOf(medium),
      location: 'Bengaluru',
      timestamp: before(now, hoursAgo),
    }),
  );
}
