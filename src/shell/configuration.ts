import { getCOnfigData } from '../services/configuration';
import { store, useStore } from '../store/store';

let isComing = false; // or has come, since the app started

// The operator's switches and texts. What was loaded last stays in force until the next answer.
export async function loadConfiguration() {
  isComing = true;
  const answer = await getCOnfigData();
  isComing = answer.ok;
  if (answer.ok) store.dispatch({ type: 'SOCIAL_CONFIG', payload: answer.data });
}

export const loadMissingConfiguration = () => (isComing ? undefined : loadConfiguration());

// What the operator has written for the `tip` of a tournament form's fields.
export const useTooltips = () => useStore(state => state.UserInfo.socialConfig.tooltipMessageEvent) ?? {};
