// The services may say one thing in two ways, and leave out what nobody was promised. Told to by its control, the sandbox
// speaks like that: call by call, how fields change on their way out, wherever they stand in the answer.
type Change = (value: unknown, record: Record<string, unknown>) => unknown; // undefined leaves the field out

const gone: Change = () => undefined;
const asOneText: Change = words => (words as string[]).join(' ');

export const secondVoice: Record<string, Record<string, Change>> = {
  'POST main bookings/v2/reschedule/:booking': { amount: gone },

  // The feed
  'POST social feed/post/comment': { commentId: gone, userId: gone, user: gone, text: gone },

  // Events and tournaments
  'GET main tournament-v2/:tournament': { category_name: asOneText },
  'GET main category/': { category_name: asOneText },
  'GET main category/:category': { category_name: asOneText },
  'POST main category/create-category': { category_name: asOneText },
};

let isOn = false;

export function speakSecond(isSecond: boolean) {
  isOn = isSecond;
}

// What the table can't say: a page of messages keeps the places of those that are hidden from the user.
export const speaksSecond = () => isOn;

export function spoken<Body>(call: string, body: Body): Body {
  const changes = isOn && secondVoice[call];
  if (!changes) return body;
  return JSON.parse(JSON.stringify(body), function (this: Record<string, unknown>, name, value: unknown) {
    return Object.hasOwn(changes, name) ? changes[name]!(value, this) : value;
  }) as Body;
}
