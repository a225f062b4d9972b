// Screens that something leads to already, though they are not built yet. Until then their presses don't show.
// The row of one that is built moves to `Routes`.
export interface RoutesToCome {
  KnockOutHome: { id: string };
  groupKnockoutHome: { id: string };

  coachform: undefined;
  FindCoach: undefined;
  OurCoachingPrograms: undefined;
  CoachDetails: { id: string };
  CoachProgrameDetails: { id: string };

  packageList: { id: string }; // of the club
  MembershipList: { id: string };
  IndivisualMembershipList: { id: string };
  packagesDetail: Plan;
  MembershipDetails: Plan;
  IndivisualMembershipDetails: Plan;
  myPackages: { id: string }; // of what was bought
  MyMembership: { id: string };
  quillocoins: undefined;
  referral: { id?: string } | undefined;
}

interface Plan {
  id: string;
  facilityId: string;
}
