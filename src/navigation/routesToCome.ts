// Screens that something leads to already, though they are not built yet. Until then their presses don't show.
// The row of one that is built moves to `Routes`.
export interface RoutesToCome {
  Matches: { id?: number } | undefined; // the inner tab
  MatchDetails: { id: string; AcceptRejectNotification?: 'true'; notificationId?: string };
  CreateMatches: { selectedMatchMode?: 'private' | 'public'; facilityId?: string } | undefined;
  UserMatchJoinSummary: { id: string; playerPosition?: number; isRedirect?: boolean }; // of the match

  AllEvent: undefined;
  myEvents: undefined;
  EventDetails: { id: string; notificationId?: string };
  EventConfirmation: { id: string; registrationId?: string }; // of the event

  KnockOutHome: { id: string };
  groupKnockoutHome: { id: string };

  ChatList: { id?: number } | undefined; // the inner tab
  MessageBox: { id: string }; // of the conversation
  help: { id: string };

  feed: undefined;
  postdetail: { id: string };

  coachform: undefined;
  FindCoach: undefined;
  OurCoachingPrograms: undefined;
  CoachDetails: { id: string };
  CoachProgrameDetails: { id: string };
}
