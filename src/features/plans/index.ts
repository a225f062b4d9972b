export { ClubPlans, useClubPlans } from './ClubPlans';
