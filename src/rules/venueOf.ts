import type { Tournament } from '../services/events';

// Its clubs come as a list, a place of the organiser's own as one record.
export const venueOf = ({ venue_details }: Pick<Tournament, 'venue_details'>) => [venue_details].flat()[0];
