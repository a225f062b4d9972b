import { webAddress } from '../../rules/webAddress';
import { getAllTutorials, getHowToAllTutorials, type Tutorial } from '../../services/homeContent';
import { useServiceQuery } from '../../shell/load';

export const tutorialQueries = {
  training: { key: ['tutorials', 'training'], load: getAllTutorials },
  howTo: { key: ['tutorials', 'howTo'], load: getHowToAllTutorials },
};

export type TutorialKind = keyof typeof tutorialQueries;

export function useTutorials(kind: TutorialKind) {
  const { key, load } = tutorialQueries[kind];
  return useServiceQuery(key, load);
}

export const ofSport = (tutorials: Tutorial[], sport: string) =>
  tutorials.filter(({ sport_type }) => !sport || sport_type?.toLowerCase() === sport.toLowerCase());

// Some are articles: pages of the web instead of videos.
export const articleOf = ({ youtube_url }: Tutorial) => webAddress(youtube_url);
