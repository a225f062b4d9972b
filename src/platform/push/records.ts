// The data part of a push: `notificationFor` names its kind, the rest what it is about.
export interface PushData {
  notificationFor?: string;
  pushnotificationId?: string;
  redirectURL?: string;
  group_message?: string;
  bookingDetails?: string; // a booking as JSON
  tournamentDetails?: string; // {event, myEvent, venue} as JSON
  matchId?: string;
  notificationId?: string;
  eventId?: string;
  facilityId?: string;
  id?: string;
  postId?: string;
}

export interface Push {
  title?: string;
  body?: string;
  picture?: string;
  data: PushData;
}

export interface PushListener {
  arrived: (push: Push) => void; // while the app is in front
  opened: (push: Push) => void; // pressed while the app was behind or closed, once each
}
