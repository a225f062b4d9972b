/*
 * Plays the bad evenings for each purchase in flows.plans.
 */
import { playEvenings } from './play.testing';

import { flows } from './flows.testing';

playEvenings(flows.plans);
