/*
 * Ties each kind of tutorial to the service that lists it, and sorts the loaded ones by sport and
 * by whether they are articles.
 */
import { isSport } from '../../rules/sports';
import { webAddress } from '../../rules/webAddress';
import { getAllTutorials, getHowToAllTutorials, type Tutorial } from '../../services/homeContent';
import { useServiceQuery } from '../../shell/load';

/**
 * TutorialKind is made from these keys, so a new source widens the type too.
 */
export const tutorialSources = { training: getAllTutorials, howTo: getHowToAllTutorials };

export type TutorialKind = keyof typeof tutorialSources;

export const useTutorials = (kind: TutorialKind) => useServiceQuery(tutorialSources[kind], []);

export const ofSport = (tutorials: Tutorial[], sport: string) =>
  tutorials.filter(({ sport_type }) => !sport || isSport(sport_type, sport));

// Some are articles: pages of the web instead of videos.
export const articleOf = ({ youtube_url }: Tutorial) => webAddress(youtube_url);
