import type { Numeric } from '../services/clubs';

// The services may count 9.333333333333334. What is whole stays without decimals.
export const rounded = (figure: Numeric = 0, decimals = 2) => Number(Number(figure).toFixed(decimals));

// Twenty minutes are 0.33 hrs.
export const inHours = (hours?: Numeric) => `${rounded(hours)} hrs`;
