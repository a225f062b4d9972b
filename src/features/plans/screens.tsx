/*
 * Ties each plan screen to its kind, so that the three kinds share one catalogue, one confirmation
 * and, for the two memberships, one buying screen. The pass's buying screen is passed on as it is.
 */
import { BuyMembership, type PlanAt } from './buying/BuyPlan';
import { PlanConfirmation, type PlanBought } from './buying/PlanConfirmation';
import { Catalogue } from './Catalogue';

export { PackageDetails } from './buying/BuyPlan';
export { MyMemberships } from './mine/MyMemberships';
export { MyPackages } from './mine/MyPackages';

export const PackageList = ({ id }: { id: string }) => <Catalogue kind="pass" id={id} />;
export const MembershipList = ({ id }: { id: string }) => <Catalogue kind="membership" id={id} />;
export const IndivisualMembershipList = ({ id }: { id: string }) => <Catalogue kind="individual" id={id} />;

/**
 * The kind stands before the spread here and in the confirmations: a kind among the props would
 * win over it.
 */
export const MembershipDetails = (at: PlanAt) => <BuyMembership kind="membership" {...at} />;
export const IndivisualMembershipDetails = (at: PlanAt) => <BuyMembership kind="individual" {...at} />;

export const PackageConfirmation = (bought: PlanBought) => <PlanConfirmation kind="pass" {...bought} />;
export const MembershipConfirmation = (bought: PlanBought) => (
  <PlanConfirmation kind="membership" {...bought} />
);
export const IndivisualMembershipConfirmation = (bought: PlanBought) => (
  <PlanConfirmation kind="individual" {...bought} />
);
