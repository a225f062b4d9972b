export { BoughtPlans, useBoughtPlans } from './BoughtPlans';
export { ClubPlans, useClubPlans } from './ClubPlans';
export { planPurchase } from './buying/planPurchase';
export type { PlanKind } from './planKinds';
