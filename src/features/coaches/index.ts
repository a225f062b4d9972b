export { Coaches, CoachingPrograms } from './CoachStrips';
