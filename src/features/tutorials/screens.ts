export { default as HowToTutorials } from './HowToTutorials';
export { default as TrainingDetail } from './TrainingDetail';
export { default as TrainingTutorials } from './TrainingTutorials';
