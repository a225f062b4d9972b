// The services may say one thing in two ways, and leave out what nobody was promised. Told to by its control, the sandbox
// speaks like that: call by call, how fields change on their way out, wherever they stand in the answer.
type Change = (value: unknown, record: Record<string, unknown>) => unknown; // undefined leaves the field out

const gone: Change = () => undefined;
const withoutLast: Change = rows => (rows as unknown[]).slice(0, -1);
const asOneText: Change = words => (words as string[]).join(' ');

export const secondVoice: Record<string, Record<string, Change>> = {
  'POST main bookings/v2/reschedule/:booking': { amount: gone },

  // Events and tournaments
  'POST main auth/new-login': { mobileno: String },
  'POST main UTRegistration/create': { amount: gone },
  'POST main UTRegistration/register-tournament': { amount: gone },
  'POST main tournament-v2/register-player': { amount: gone },
  'GET main tournament-v2/:tournament': { category_name: asOneText, venue_id: gone },
  'GET main category/': { category_name: asOneText, data: withoutLast },
  'GET main category/:category': {
    category_name: asOneText,
    registration_fee: gone,
    registration_fee_gst: gone,
    include_gst: gone,
    rating: gone,
    max_registration: gone,
  },
  'POST main category/create-category': { category_name: asOneText },

  // Plans
  'GET main memberships/get-user-active-memberships/:me': { createdAt: gone },
};

let isOn = false;

export function speakSecond(isSecond: boolean) {
  isOn = isSecond;
}

export function spoken<Body>(call: string, body: Body): Body {
  const changes = isOn && secondVoice[call];
  if (!changes) return body;
  return JSON.parse(JSON.stringify(body), function (this: Record<string, unknown>, name, value: unknown) {
    return Object.hasOwn(changes, name) ? changes[name]!(value, this) : value;
  }) as Body;
}
