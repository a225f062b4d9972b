import { getCOnfigData } from '../services/configuration';
import { store } from '../store/store';

let isComing = false; // or has come, since the app started

// The operator's switches and texts. What was loaded last stays in force until the next answer.
export async function loadConfiguration() {
  isComing = true;
  const answer = await getCOnfigData();
  isComing = answer.ok;
  if (answer.ok) store.dispatch({ type: 'SOCIAL_CONFIG', payload: answer.data });
}

export const loadMissingConfiguration = () => (isComing ? undefined : loadConfiguration());
