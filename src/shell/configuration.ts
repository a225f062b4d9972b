import { getCOnfigData } from '../services/configuration';
import { store, useStore } from '../store/store';

let coming: Promise<void> | undefined;
let hasCome = false; // since the app started

// The operator's switches and texts. What was loaded last stays in force until the next answer.
export const loadConfiguration = () => (coming ??= load().finally(() => (coming = undefined)));

async function load() {
  const answer = await getCOnfigData();
  if (!answer.ok) return;
  hasCome = true;
  store.dispatch({ type: 'SOCIAL_CONFIG', payload: answer.data });
}

export const loadMissingConfiguration = () => (hasCome ? undefined : loadConfiguration());

// What the operator has written for the `tip` of a tournament form's fields.
export const useTooltips = () => useStore(state => state.UserInfo.socialConfig.tooltipMessageEvent) ?? {};
