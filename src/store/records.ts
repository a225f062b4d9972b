// A chosen city. Records from the list of cities carry their position as texts.
export interface Place {
  name: string;
  latitude: number | string;
  longitude: number | string;
  countryCode: string;
  stateCode: string;
  city?: string;
}

export interface Position {
  latitude: number;
  longitude: number;
}

// What the match searches are asked for; an empty text asks for nothing.
export interface MatchFilter {
  sport: string;
  page: number;
  limit: number;
  facility: string;
  city: string;
  state: string;
  min_rating: string;
  max_rating: string;
  date: string;
}

export const noMatchFilter: MatchFilter = {
  sport: 'all',
  page: 1,
  limit: 20,
  facility: '',
  city: '',
  state: '',
  min_rating: '',
  max_rating: '',
  date: '',
};

// Notifications that changed after `date` are new.
export interface NotificationMark {
  date: string;
}
