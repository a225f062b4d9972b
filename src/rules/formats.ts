// The formats of players' tournaments, in the order in which they are offered. A new one is a row; how it is
// scheduled stands in the tournaments' `schedule/formats.ts`.
interface FormatRow {
  value: string;
  title: string; // where it is chosen
  name: string; // everywhere else
  key: string; // in the operator's configuration
  draw: 'bracket' | 'table';
  hasGroups: boolean; // each with a draw of its own, and then a knockout
  hasOwnDays: boolean; // each category, and hours
  tabs: readonly ('Standings' | 'LeaderBoard')[]; // besides those that all have
  home: 'KnockOutHome' | 'groupKnockoutHome';
}

const knockout = {
  value: 'knockout',
  title: 'Knock Out',
  name: 'Knockout',
  key: 'KO',
  draw: 'bracket',
  hasGroups: false,
  hasOwnDays: false,
  tabs: [],
  home: 'KnockOutHome',
} as const satisfies FormatRow;

export const formats = [
  {
    value: 'round robin',
    title: 'Round Robin',
    name: 'Round robin',
    key: 'RR',
    draw: 'table',
    hasGroups: false,
    hasOwnDays: false,
    tabs: ['Standings'],
    home: 'KnockOutHome',
  },
  knockout,
  {
    value: 'group+ko',
    title: 'Groups+KO',
    name: 'Groups+KO',
    key: 'GKO',
    draw: 'table',
    hasGroups: true,
    hasOwnDays: false,
    tabs: ['Standings', 'LeaderBoard'],
    home: 'groupKnockoutHome',
  },
  {
    value: 'league',
    title: 'Leagues',
    name: 'League',
    key: 'LEAGUE',
    draw: 'table',
    hasGroups: false,
    hasOwnDays: true,
    tabs: ['Standings'],
    home: 'KnockOutHome',
  },
  {
    value: 'NRT',
    title: 'NRT',
    name: 'NRT',
    key: 'NRT',
    draw: 'bracket',
    hasGroups: false,
    hasOwnDays: false,
    tabs: ['LeaderBoard'],
    home: 'KnockOutHome',
  },
] as const satisfies FormatRow[];

export const knownFormat = (value?: string) => formats.find(format => format.value === value);

// What is not in the table is taken for a knockout.
export const formatOf = (value?: string) => knownFormat(value) ?? knockout;
