// What the operator puts on the home page: banners, offers, tiles, videos and flyers.
import { path } from './address';
import type { Facility } from './clubs';
import type { CoachingProgram, CoachProfile } from './coaching';
import type { ClubEvent } from './events';
import { codeSuccess, data, dataList, operation, resultList, statusCodeZero } from './operation';

// Shown over the tabs after the start.
export interface Flyer {
  _id: string;
  flyer_for?: string; // 'App_Upgrade', 'event' or 'facility'; others only close
  app_ver?: string; // the version an upgrade asks for
  force_update?: boolean;
  type: 'image' | 'text';
  image?: string;
  text?: string; // HTML
  button_text?: string;
  external_link?: string;
  prop?: ClubEvent | Facility; // what the button opens
}

// `prop` is the record that the screen shows.
export type HomeBanner = { _id: string; image: string } & (
  | { url_type: 'internal'; screen: 'Facility'; prop: Facility }
  | { url_type: 'internal'; screen: 'Event'; prop: ClubEvent }
  | { url_type: 'internal'; screen: 'Coach'; prop: CoachProfile }
  | { url_type: 'internal'; screen: 'OurCoachingPrograms'; prop: CoachingProgram }
  | { url_type: 'internal'; screen: 'Offer'; prop: Offer }
  | { url_type: 'internal'; screen?: undefined; prop?: undefined }
  | { url_type?: 'external'; redirect_url?: string }
);

export interface Offer {
  _id: string;
  image?: string;
  type?: string;
  title: string;
  description?: string; // HTML
  start?: string;
  end?: string;
  website?: string;
  phone_no?: number | string;
  mail_id?: string;
}

export interface HomeTile {
  _id: string;
  icon: string;
  title: string;
  subtitle?: string;
  redirect: string;
  status: boolean;
  position: number;
}

export interface Tutorial {
  _id: string;
  title: string;
  category?: string;
  sport_type?: string; // 'Padel' or 'Pickleball'
  thumbnail_image?: string;
  youtube_url?: string; // a video's id, or the address of a page
}

export const getFlyer = operation({
  call: 'GET main',
  request: (userId: string) => path`flyers/get-user-flyers/${userId}`,
  answer: (body: { data?: Flyer[] }) => body.data?.[0] ?? null,
});

export const makeUserGotFlyer = operation({
  call: 'GET main',
  request: (flyerId: string, userId: string) => path`flyers/user-view/${flyerId}/${userId}`,
});

export const getAllBanners = operation({
  call: 'GET main',
  request: () => 'banner/active-banners',
  accepts: codeSuccess,
  answer: dataList<HomeBanner>,
});

export const getAllOffers = operation({
  call: 'GET main',
  request: () => 'offers/active',
  accepts: codeSuccess,
  answer: dataList<Offer>,
});

export const getOffersById = operation({
  call: 'GET main',
  request: (offerId: string) => path`offers/get-by-id/${offerId}`,
  answer: data<Offer>,
});

export const getAllQuickOptions = operation({
  call: 'GET facility',
  request: () => 'homescreen/get-all-tiles',
  accepts: statusCodeZero,
  answer: resultList<HomeTile>,
});

export const getAllTutorials = operation({
  call: 'GET facility',
  request: () => 'tutorials/all-tutorials',
  accepts: statusCodeZero,
  answer: resultList<Tutorial>,
});

export const getHowToAllTutorials = operation({
  call: 'GET facility',
  request: () => 'Howto/all-Howtos',
  accepts: statusCodeZero,
  answer: resultList<Tutorial>,
});
