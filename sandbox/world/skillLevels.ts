/*
 * Builds the ladder of skill levels by repeating the same seven steps for each sport, and finds
 * one level by sport and rating.
 */
import type { SkillLevelRating } from '../../src/services/accounts.ts';
import { sports } from './sports.ts';

const steps: [rating: number, label: string, color: string, description: string][] = [
  [1, 'Beginner', '#2B7D4F', 'You are new to the game and learn to keep the ball in play.'],
  [2, 'Amateur', '#5B7A1E', 'You know the rules, serve safely and keep short rallies going.'],
  [
    3,
    'Intermediate',
    '#A66A00',
    'You place most balls where you want them and hold your position with a partner.',
  ],
  [4, 'Experienced', '#1155A2', 'You play at the net with confidence and change pace and height on purpose.'],
  [5, 'Advanced', '#5A3FA0', 'You read the game early, make few mistakes and win points by tactics.'],
  [6, 'Expert', '#B5480F', 'You compete in tournaments and master every stroke under pressure.'],
  [7, 'Professional', '#B3261E', 'You train and compete for a living, or did so until lately.'],
];

/**
 * The value is the rating as a rounded percentage of the number of steps: 1 of 7 gives 14, 3 gives
 * 43 and 7 gives 100. Adding a step would therefore shift the values of the others.
 */
export const skillLevels: SkillLevelRating[] = sports.flatMap(sport_type =>
  steps.map(([rating, label, color, description]) => ({
    sport_type,
    rating,
    skill_level: { label, value: Math.round((rating / steps.length) * 100), color, text_color: '#FFFFFF' },
    description,
  })),
);

/**
 * Gives undefined for a rating between two steps, such as 2.5, as the comparison is exact.
 */
export const skillLevelOf = (sport: string, rating: number) =>
  skillLevels.find(level => level.sport_type === sport && level.rating === rating);
