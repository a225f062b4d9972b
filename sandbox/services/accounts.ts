/*
 * Signs people in by phone with one-time codes, and lets them register, change their details and
 * delete their account. `sendCode` opens a record for the phone, `problemWith` checks a code
 * against it and marks it as verified, and then either `signIn` starts a session or the caller
 * goes on to register, which relies on that mark. A person is two records under one id: `accounts`
 * has the phone, the password hash and the position, `users` the profile that is sent out. A
 * refusal that is thrown undoes the request's changes, one that is returned keeps them.
 */
import { randomBytes, scryptSync } from 'node:crypto';

import { z } from 'zod';

import type { GstBillingDetails, ProfileChange, User } from '../../src/services/accounts.ts';
import { minutes } from '../clock.ts';
import { moveCoins } from '../coins.ts';
import { keepFile, megabyte, picture } from '../media.ts';
import { Answer, operation, Refusal, refuse } from '../operation.ts';
import { inviteNewcomer } from '../eventPartners.ts';
import { accounts, openAccount, users } from '../people.ts';
import { endSession, endSessions, startSession } from '../sessions.ts';
import { collection, newId } from '../store.ts';
import { skillLevelOf, skillLevels } from '../world/skillLevels.ts';
import { frontEnd } from './configuration.ts';

/**
 * The same for every phone; `sendCode` only notes that a code was asked for.
 */
const rightCode = '123456';
const codeLives = 10 * minutes;
const repeatable = 2 * minutes; // a sign-in whose answer was lost is repeated with the same code
const formTakes = 60 * minutes; // from the code to the end of the registration form
const mostTries = 5;

/**
 * One record for each phone, which goes from asked to verified to used. Each step leaves its time,
 * and the limits above are reckoned from those times.
 */
interface OneTimeCode {
  _id: string; // the phone that it went to
  askedAt: number;
  tries: number;
  verifiedAt?: number;
  usedAt?: number;
  registered?: string; // the e-mail address of the account that came out of it
}

const codes = collection<OneTimeCode>('codes');

const login = z.object({ login_id: z.string().max(40), country_code: z.string().max(5).optional() });
const loginWithCode = login.extend({ otp: z.string() });

// Bare with its country beside it, bare from India, or with its calling code: all three are one phone.
function phoneOf({ login_id, country_code = '+91' }: z.infer<typeof login>) {
  const number = login_id.replace(/[\s-]/g, '');
  // The country counts only where the number has no calling code of its own. Codes and accounts
  // are looked up by this text, so every way of writing a phone has to end in the same one.
  const phone = number.startsWith('+') ? number : country_code + number;
  // An Indian number has ten digits and begins with 6 to 9; any other has 7 to 15 digits with the
  // calling code and doesn't begin with 0.
  const isPhone = phone.startsWith('+91') ? /^\+91[6-9]\d{9}$/ : /^\+[1-9]\d{6,14}$/;
  return isPhone.test(phone) ? phone : refuse(400, 'Please enter a valid phone number.', 'INVALID_NUMBER');
}

function sendCode(phone: string, now: Date) {
  // Starts with no tries and no `verifiedAt`: a new code has to be entered before it can serve a
  // registration.
  codes.put({ _id: phone, askedAt: now.getTime(), tries: 0 });
  return new Answer({ message: 'We have sent you a code.' });
}

// What is wrong with a code, if anything. Return it: thrown, it would undo the count of the tries.
function problemWith(phone: string, otp: string, now: Date) {
  const code = codes.get(phone);
  // Whichever comes first. A code asked for at 12:00 lasts until 12:10, but if it signed somebody
  // in at 12:03, only until 12:05. Unused, the `Infinity` leaves the first limit standing; without
  // a record there is no end, and the code counts as expired.
  const ends = code && Math.min(code.askedAt + codeLives, (code.usedAt ?? Infinity) + repeatable);
  if (!ends || now.getTime() > ends) {
    return new Refusal(400, 'This code has expired. Please ask for a new one.', 'OTP_EXPIRED');
  }
  // Comes before the comparison, so after five wrong codes the right one is refused too. The fifth
  // still hears that it is wrong, the sixth that there were too many.
  if (code.tries >= mostTries) {
    return new Refusal(400, 'There were too many wrong codes. Please ask for a new one.', 'TOO_MANY_TRIES');
  }
  if (otp !== rightCode) {
    codes.change(phone, { tries: code.tries + 1 });
    return new Refusal(400, 'This code is not right. Please check it and try again.', 'INVALID_OTP');
  }
  // Nothing is returned, which means no problem. The hour for the registration form runs from
  // here.
  codes.change(phone, { verifiedAt: now.getTime() });
}

function signIn(user: User, phone: string, now: Date) {
  // Keeps the time of the first use, so repeating a sign-in doesn't stretch its two minutes.
  codes.change(phone, { usedAt: codes.get(phone)?.usedAt ?? now.getTime() });
  return { access_token: startSession(user._id), user };
}

/**
 * The phone stands only in the account, so the way to the user leads through the id they share.
 * Without an account the result is undefined.
 */
const userWithPhone = (phone: string) => {
  const account = accounts.find({ phone });
  return account && users.get(account._id);
};

const text = z.string().trim().max(320);
/**
 * `text` trims first, so a name of nothing but spaces fails the minimum of 1.
 */
const name = text.min(1, 'Please enter your name').max(50, 'A name can have 50 letters');
const email = z.email('Please enter a valid email id');
const pincode = z.string().trim().max(12, 'Please enter a valid pincode');

/**
 * `satisfies` stops the type check when a field of `GstBillingDetails` is missing here. Each field
 * may be left out of a request.
 */
const taxDetails = z
  .object({
    gst_no: text,
    cname: text,
    caddress: text,
    caddress2: text,
    ccity: text,
    cstate: text,
    ccountry: text,
    cmail: text,
  } satisfies Record<keyof GstBillingDetails, z.ZodType>)
  .partial();

/**
 * The form sends its pincode as a number or null, while the profile keeps text: 560001 becomes
 * '560001', and null becomes undefined.
 */
const registration = taxDetails.extend({
  mobileno: z.coerce.string().regex(/^\d+$/),
  country_code: z.string().regex(/^\+\d{1,4}$/),
  firstname: name,
  lastname: name,
  email,
  gender: text.min(1, 'Please choose a gender'),
  pincode: z
    .number('Please enter a valid pincode')
    .nullable()
    .transform(digits => digits?.toString()),
  age_group: text.default(''),
  city: text.default(''),
  state: text.default(''),
  country: text.default(''),
  referral_code: text.default(''),
});

// What isn't sent, or sent as null, stays as it is. The number, the role and the membership aren't the user's to change.
const profileChange = z.preprocess(
  body => Object.fromEntries(Object.entries(body ?? {}).filter(([, value]) => value !== null)),
  z
    .object({
      firstname: name,
      lastname: name,
      email: email.or(z.literal('')),
      gender: text,
      pincode,
      age_group: text,
      city: text,
      state: text,
      country: text,
      current_city: text,
      bio: z.string().max(1000),
      skill_level: text,
      locationObj: z.object({ lat: z.coerce.number(), lon: z.coerce.number() }),
    } satisfies Record<string, z.ZodType> & Record<keyof Omit<ProfileChange, 'username'>, z.ZodType>)
    .partial(),
);

/**
 * Operations without `by` are for signed-in users, so their `answer` can count on `user`. Where
 * the path has `:me`, the server has already checked that it is that user's id.
 */
export const accountOperations = [
  operation({
    call: 'POST main auth/getotp',
    by: 'anyone',
    body: login,
    answer: ({ body, now }) => sendCode(phoneOf(body), now),
  }),
  operation({
    call: 'POST main auth/resendotp',
    by: 'anyone',
    status: 201,
    body: login,
    answer: ({ body, now }) => sendCode(phoneOf(body), now),
  }),
  operation({
    call: 'POST main auth/verifyotp',
    by: 'anyone',
    status: 201,
    body: loginWithCode,
    // Marks the code as verified but not as used, so the same code can still sign in afterwards.
    answer: ({ body, now }) => problemWith(phoneOf(body), body.otp, now),
  }),
  operation({
    call: 'POST main auth/new-login',
    by: 'anyone',
    status: 201,
    body: loginWithCode,
    answer({ body, now }) {
      const phone = phoneOf(body);
      const problem = problemWith(phone, body.otp, now);
      if (problem) return problem;
      const user = userWithPhone(phone);
      // 'New User' is a success, not a refusal. The code stays verified and unused, and the
      // registration form can follow.
      return user ? signIn(user, phone, now) : 'New User';
    },
  }),
  operation({
    call: 'POST main auth/new-register',
    by: 'anyone',
    status: 201,
    body: registration,
    answer({ body: { mobileno, referral_code, ...details }, now }) {
      // Both numbers are compared as numbers, so leading zeros make no difference. A code never
      // verified counts as verified at time 0, far longer ago than the hour allowed.
      const isVerified = ({ _id, verifiedAt = 0 }: OneTimeCode) =>
        _id.startsWith(details.country_code) &&
        Number(_id.slice(details.country_code.length)) === Number(mobileno) &&
        now.getTime() - verifiedAt < formTakes;
      const code =
        codes.list().find(isVerified) ??
        refuse(400, 'Please confirm your phone number with a code first.', 'OTP_NOT_VERIFIED');
      // Taken from the verified record, not put together from the form, so the account gets
      // exactly the phone that was confirmed.
      const phone = code._id;

      // The same press again answers as the first one did. Nobody else gets into an account this way.
      const known = userWithPhone(phone);
      if (known && code.registered === details.email) return signIn(known, phone, now);
      if (known)
        return refuse(409, 'This number is registered already. Please sign in.', 'ALREADY_REGISTERED');

      const user = openAccount({ _id: newId(), mobileno: Number(mobileno), ...details }, phone);
      inviteNewcomer(user);
      // This is what lets the check above recognise the same form when it is sent again.
      codes.change(phone, { registered: details.email });
      const friend = accounts.find({ referralCode: referral_code.toUpperCase() });
      // A referral code that belongs to nobody is passed over and doesn't stop the registration. A
      // repeated form returns before this point, so the friend is rewarded once.
      if (friend)
        moveCoins(friend._id, frontEnd.quillocoinsRewardReferral * 100, 'referral_reward', user._id);
      return signIn(user, phone, now);
    },
  }),
  operation({
    call: 'POST main auth/forgotpassword',
    by: 'anyone',
    body: login,
    answer({ body, now }) {
      const phone = phoneOf(body);
      return userWithPhone(phone)
        ? sendCode(phone, now)
        : refuse(404, 'Nobody is registered with this number.');
    },
  }),
  operation({
    call: 'POST main auth/resetpassword',
    by: 'anyone',
    body: loginWithCode.extend({ password: z.string().min(8).max(64) }),
    answer({ body, now }) {
      const phone = phoneOf(body);
      const problem = problemWith(phone, body.otp, now);
      if (problem) return problem;
      // Thrown, unlike the problem above, so it also takes back the mark that the code was
      // verified.
      const user = userWithPhone(phone) ?? refuse(404, 'Nobody is registered with this number.');
      // Stored as "salt:hash", 32 and 64 hex digits. scrypt is given the salt as this hex text and
      // not as its 16 bytes, so a check of the password has to do the same.
      const salt = randomBytes(16).toString('hex');
      accounts.change(user._id, {
        passwordHash: `${salt}:${scryptSync(body.password, salt, 32).toString('hex')}`,
      });
      return new Answer({ message: 'Your password has been changed.' });
    },
  }),
  operation({ call: 'POST main auth/logout', status: 201, answer: ({ token }) => endSession(token) }),
  operation({
    call: 'DELETE main auth/profile',
    answer({ user }) {
      // Ends all of the user's sessions, not just the one that asked, before both records go.
      endSessions(user._id);
      accounts.remove({ _id: user._id });
      users.remove({ _id: user._id });
      return new Answer({ message: 'Your account has been deleted.' });
    },
  }),
  operation({
    call: 'POST main auth/save-profile/:me',
    body: profileChange,
    answer({ user, body: { locationObj, ...details } }) {
      // The position goes to the account, not the profile, so the user in the answer doesn't show
      // it.
      if (locationObj) accounts.change(user._id, { position: locationObj });
      return { user: users.change(user._id, details) };
    },
  }),
  operation({
    call: 'POST main auth/uploadProfilePicture',
    largest: 5 * megabyte,
    body: z.object({ file: picture }),
    answer: ({ user, body }) => ({
      user: users.change(user._id, { profile_url: keepFile('profiles', body.file, user._id) }),
    }),
  }),
  operation({
    call: 'POST main user/edit-user/:me',
    body: taxDetails,
    // Answers with the user itself, where save-profile puts it under `user`.
    answer: ({ user, body }) => users.change(user._id, body),
  }),

  operation({ call: 'GET main open/ratings', by: 'anyone', answer: () => skillLevels }),
  operation({ call: 'GET facility rating/all-skill-levels', answer: () => skillLevels }),
  operation({
    call: 'GET main user/get-users-skill-rating/:userId',
    // A player who doesn't exist and one without any levels get the same refusal.
    answer: ({ params }) =>
      users.get(params.userId)?.skill_level_new ?? refuse(404, 'There is no such player.'),
  }),
  operation({
    call: 'PATCH main user/update-users-skill-rating/:me',
    body: z.object({ sport_type: text.toLowerCase(), rating: z.number(), single: z.boolean().optional() }),
    answer({ user, body: { sport_type, rating, single } }) {
      const level = skillLevelOf(sport_type, rating) ?? refuse(400, 'There is no such skill level.');
      const levels = user.skill_level_new ?? [];
      const chosen =
        levels.find(entry => entry.sport_type === sport_type && entry.single === single) ??
        refuse(404, 'You have no level in this sport yet.');
      const changed = { ...chosen, rating, minRating: rating, skill_level: level.skill_level };
      // Builds a new list in which only the chosen entry is replaced; the other sports keep their
      // values and their order.
      users.change(user._id, { skill_level_new: levels.map(entry => (entry === chosen ? changed : entry)) });
      return { message: 'Your skill level has been updated.' };
    },
  }),
];
