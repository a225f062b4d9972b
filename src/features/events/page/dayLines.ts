import { eventDay, isOneDay, type Days } from '../eventView';

export const dayLines = (days: Days) =>
  isOneDay(days)
    ? [eventDay(days.start_date)]
    : [`Start: ${eventDay(days.start_date)}`, `End: ${eventDay(days.end_date)}`];
