import { getCOnfigData } from '../services/configuration';
import { store } from '../store/store';

// The operator's switches and texts. What was loaded last stays in force until the next answer.
export async function loadConfiguration() {
  const answer = await getCOnfigData();
  if (answer.ok) store.dispatch({ type: 'SOCIAL_CONFIG', payload: answer.data });
}
