export { BoughtPlans, useBoughtPlans } from './BoughtPlans';
export { ClubPlans, useClubPlans } from './ClubPlans';
