// Signing in and out, the user's own record, tax details and skill levels.
import { path } from './address';
import type { Numeric } from './clubs';
import { form, type FormFile } from './form';
import {
  codeSuccess,
  created,
  data,
  dataList,
  dataMessage,
  message,
  operation,
  resultList,
} from './operation';

export interface User extends GstBillingDetails {
  _id: string;
  firstname: string;
  lastname?: string;
  email?: string;
  mobileno: Numeric; // without the calling code
  country_code?: string; // '+91'
  gender?: string; // 'Male' or 'Female'
  age_group?: string; // the date of birth, 'MM-DD-YYYY' when registered in the app
  profile_url?: string;
  bio?: string;
  current_city?: string;
  location?: string;
  city?: string;
  state?: string;
  country?: string;
  pincode?: number | string;
  membership?: string; // 'FREE USER' for none
  roles?: string[]; // 'Padelist'; 'Admin' runs a club
  skill_level_new?: UserSkillLevel[];
  skill_level?: string; // the older single level: a label and a value as JSON text
}

// What other players see of a user.
export type Person = Pick<User, '_id' | 'firstname' | 'lastname' | 'profile_url' | 'skill_level_new'>;

export interface GstBillingDetails {
  gst_no?: string;
  cname?: string;
  caddress?: string;
  caddress2?: string;
  ccity?: string;
  cstate?: string;
  ccountry?: string;
  cmail?: string;
}

interface SkillLevelTag {
  label: string;
  value: number | string; // how much of the pill is filled, in per cent
  color: string;
  text_color: string;
}

// A user's level in one sport; in pickleball there is one for singles and one for doubles.
export interface UserSkillLevel {
  sport_type: string; // 'padel' or 'pickleball'
  single?: boolean;
  rating: number;
  minRating?: number;
  skill_level: SkillLevelTag;
}

// A step of a sport's scale of levels.
export interface SkillLevelRating {
  sport_type: string;
  rating: number;
  skill_level: SkillLevelTag;
  description?: string;
}

export interface CodeRequest {
  login_id: string; // in India the bare number, elsewhere with the calling code
  login_type: 'mobile number' | 'email';
  channel: 'sms' | 'whatsapp';
  ip: string;
}

export const getOTP = operation({
  call: 'POST main',
  request: (body: CodeRequest) => ({ path: 'auth/getotp', body }),
});

export const resendOTP = operation({
  call: 'POST main',
  request: (body: CodeRequest) => ({ path: 'auth/resendotp', body }),
  accepts: created,
  answer: message,
});

interface CodeCheck extends Omit<CodeRequest, 'ip'> {
  otp: string;
}

// Says whether a code is right; signs nobody in.
export const verifyOTP = operation({
  call: 'POST main',
  request: (body: CodeCheck) => ({ path: 'auth/verifyotp', body }),
});

export const forgotPassword = operation({
  call: 'POST main',
  request: (body: CodeRequest & { country_code: string }) => ({ path: 'auth/forgotpassword', body }),
});

interface NewPassword {
  login_id: string;
  login_type: 'mobile number';
  country_code: string;
  otp: string;
  password: string;
}

export const resetPassword = operation({
  call: 'POST main',
  request: (body: NewPassword) => ({ path: 'auth/resetpassword', body }),
  answer: message,
});

export interface SignIn extends CodeCheck {
  country_code: string;
}

export interface Session {
  access_token: string;
  user: User;
}

// null: nobody has registered the number yet
export const loginUser = operation({
  call: 'POST main',
  request: (body: SignIn) => ({ path: 'auth/new-login', body }),
  accepts: created,
  answer: (body: { data: Session | 'New User' }) => (body.data === 'New User' ? null : body.data),
});

export interface NewAccount {
  mobileno: number;
  country_code: string;
  email: string;
  firstname: string;
  lastname: string;
  gender: string;
  age_group: string; // 'MM-DD-YYYY'
  pincode: number | null; // null for one with letters
  city: string;
  state: string;
  country: string;
  roles: ['Padelist'];
  is_otp_verified: true;
  referral_code: string;
  app_version: string;
}

export const registerUser = operation({
  call: 'POST main',
  request: (body: NewAccount) => ({ path: 'auth/new-register', body }),
  accepts: created,
  answer: data<Session>,
});

export const logOut = operation({ call: 'POST main', request: () => 'auth/logout', accepts: created });

export const deleteProfile = operation({
  call: 'DELETE main',
  request: () => 'auth/profile',
  answer: message,
});

export interface ProfileChange extends Partial<
  Pick<
    User,
    | 'firstname'
    | 'lastname'
    | 'gender'
    | 'age_group'
    | 'pincode'
    | 'city'
    | 'state'
    | 'country'
    | 'current_city'
    | 'bio'
  >
> {
  username?: string;
}

const savedUser = (body: { data?: { user?: User } }) => body.data?.user;

// What isn't sent stays as it is.
export const saveProfile = operation({
  call: 'POST main',
  request: (userId: string, body: ProfileChange) => ({ path: path`auth/save-profile/${userId}`, body }),
  answer: savedUser,
});

export const uploadPicture = operation({
  call: 'POST main',
  request: (file: FormFile) => ({ path: 'auth/uploadProfilePicture', body: form({ file }) }),
  answer: savedUser,
  isLong: true,
});

export const editUser = operation({
  call: 'POST main',
  request: (userId: string, body: GstBillingDetails) => ({ path: path`user/edit-user/${userId}`, body }),
  accepts: codeSuccess,
});

export const getSkillLevelRatingList = operation({
  call: 'GET facility',
  request: () => 'rating/all-skill-levels',
  answer: resultList<SkillLevelRating>,
});

// The same scale for someone who isn't signed in yet.
export const getSkillLevelRatingListOpen = operation({
  call: 'GET main',
  request: () => 'open/ratings',
  accepts: codeSuccess,
  answer: dataList<SkillLevelRating>,
});

export const getUserNewSkills = operation({
  call: 'GET main',
  request: (userId: string) => path`user/get-users-skill-rating/${userId}`,
  answer: dataList<UserSkillLevel>,
});

export const updateUserNewSkills = operation({
  call: 'PATCH main',
  request: (userId: string, body: Omit<UserSkillLevel, 'minRating'>) => ({
    path: path`user/update-users-skill-rating/${userId}`,
    body,
  }),
  accepts: codeSuccess,
  answer: dataMessage,
});

// Phone numbers of people who test the app: they see clubs that others don't.
export const whiteListedUsers = operation({
  call: 'GET social',
  request: (query: { userId: string; page: number }) => ({ path: '/config/be', query }),
  bearer: 'service',
  answer: (body: { data?: { whitelistedNumbers?: string[] } }) => body.data?.whitelistedNumbers ?? [],
});
