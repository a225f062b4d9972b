import { accountOperations } from './accounts.ts';
import { bookingOperations } from './bookings.ts';
import { chatOperations } from './chat.ts';
import { clubOperations } from './clubs.ts';
import { configurationOperations } from './configuration.ts';
import { feedOperations } from './feed.ts';
import { geocodingOperations } from './geocoding.ts';
import { homeContentOperations } from './homeContent.ts';
import { notificationOperations } from './notifications.ts';
import { pageOperations } from './pages.ts';
import { paymentOperations } from './payments.ts';
import { profileOperations } from './profiles.ts';

export const operations = [
  ...accountOperations,
  ...bookingOperations,
  ...chatOperations,
  ...clubOperations,
  ...configurationOperations,
  ...feedOperations,
  ...geocodingOperations,
  ...homeContentOperations,
  ...notificationOperations,
  ...pageOperations,
  ...paymentOperations,
  ...profileOperations,
];
