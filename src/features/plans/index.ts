export { ClubPlans } from './ClubPlans';
