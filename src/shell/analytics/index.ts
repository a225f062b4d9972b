import { sinks } from '../../platform/analytics';
import { deviceProperties } from '../../platform/device';
import { store } from '../../store/store';
import { afterDrawing } from '../../ui/afterDrawing';
import { userProperties } from './userProperties';

type Properties = Record<string, unknown>;

// The steps from a first look to a booking: what install attribution is told, and which the app-events log hears of too.
// Where both do, the values are for the log.
const steps = {
  LANDED_PHONE_LOGIN: { attribution: 'User landed on phone number enter screen', appEvents: true },
  USER_LOGIN: { attribution: 'User logged in' },
  OTP_SUCCESS: { attribution: 'OTP successfully detected', appEvents: true },
  OTP_FAIL: { attribution: 'OTP failed / incorrect / retry', appEvents: true },
  LANDED_REGISTRATION_PAGE: { attribution: 'User landed on registration page' },
  Completed_Registration: { appEvents: true },
  SIGNUP_SUCCESS: { attribution: 'Successfully signup complete (including location add)', appEvents: true },
  INITIATE_CHECKOUT: { attribution: 'Checkout initiated' },
  Initiated_Checkout: { appEvents: true },
  Purchased: { appEvents: true },
  PURCHASE: { attribution: 'Purchase done' },
  BOOKING_COMPLETE: { attribution: 'Any kind of booking completion (booked court, match created)' },
  EVENT_COMPLETE: { attribution: 'Any kind of booking completion event created' },
  COURT_BOOKING: { appEvents: true },
  COURT_BOOKING_CONFIRMATION: { appEvents: true },
  BUY_PACKAGE: { appEvents: true },
  BUY_PACKAGE_CONFIRMATION: { appEvents: true },
  BUY_MEMBERSHIP: { appEvents: true },
  BUY_MEMBERSHIP_CONFIRMATION: { appEvents: true },
} satisfies Record<string, { attribution?: string; appEvents?: true }>;

export type Step = keyof typeof steps;

export function logStep(name: Step, values: Properties = {}) {
  const step: { attribution?: string; appEvents?: true } = steps[name];
  if (step.attribution) sinks.attribution(name, { text: step.attribution, ...(!step.appEvents && values) });
  if (step.appEvents) sinks.appEvents(name, values);
}

// What the app-events log adds up. The value is rupees.
export const logSale = (name: 'Initiated_Checkout' | 'Purchased', value: number, contentType: string) =>
  logStep(name, { value, currency: 'INR', contentType, contentId: 'na', numItems: 0 });

// Nobody waits for an event, and none that fails is noticed by the user.
export async function sendCleverTapEvent(name: string, properties: Properties = {}) {
  try {
    const { user } = store.getState().UserInfo;
    await afterDrawing();
    const device = await deviceProperties();
    sinks.marketing(name, { ...device, ...(user && userProperties(user, new Date())), ...properties });
  } catch (error) {
    console.error(`The event "${name}" was not sent`, error);
  }
}
