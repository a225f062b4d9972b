import type { Registration, Tournament } from '../src/services/events.ts';
import { collection } from './store.ts';

export const events = collection<Tournament>('events');
export const registrations = collection<Registration>('registrations', 'tournament_id', 'user_id');
