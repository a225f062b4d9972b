export { default as CoachApplyForm } from './application/CoachApplyForm';
export { default as FindCoach } from './finder/FindCoach';
export { default as OurCoachingPrograms } from './finder/OurCoachingPrograms';
export { default as CoachDetails } from './pages/CoachDetails';
export { default as CoachProgrameDetails } from './pages/CoachProgrameDetails';
