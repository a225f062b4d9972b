import { servingHost } from '../platform/host';

// The README lists the variables. They are read when the app is built.
const servicesHost = process.env.EXPO_PUBLIC_SERVICES_HOST || `http://${servingHost()}`;
const profileHost = process.env.EXPO_PUBLIC_PROFILE_HOST || servicesHost;

export const SOCKET_ENDPOINT = `${servicesHost}:3001`;
export const DEEPLINK_ENDPOINT = process.env.EXPO_PUBLIC_WEB_LINKS || 'https://quillo.example';
export const SOCIALCONFIG = `Bearer ${process.env.EXPO_PUBLIC_PROFILE_TOKEN || 'sandbox-profile-token'}`;

export const geocoding = {
  address: process.env.EXPO_PUBLIC_GEOCODING_ADDRESS || `${servicesHost}:3001/maps/api/geocode/json`,
  places: process.env.EXPO_PUBLIC_PLACES_ADDRESS || `${servicesHost}:3001/maps/api/place`,
  key: process.env.EXPO_PUBLIC_GEOCODING_KEY || '',
};

// Public lookups of other hosts.
export const lookups = {
  pincodes: process.env.EXPO_PUBLIC_PINCODES || `${servicesHost}:3001`,
  cities: process.env.EXPO_PUBLIC_CITIES || `${servicesHost}:3001`,
  ip: process.env.EXPO_PUBLIC_IP_LOOKUP || `${servicesHost}:3001/ip`,
};

// The operator's own pages and how to reach it.
export const pages = process.env.EXPO_PUBLIC_PAGES || `${servicesHost}:3001/pages`;
export const supportEmail = process.env.EXPO_PUBLIC_SUPPORT_EMAIL || 'help@quillo.example';
export const website = process.env.EXPO_PUBLIC_WEBSITE || 'https://quillo.example';

// The video site's still pictures.
export const videoStills = process.env.EXPO_PUBLIC_VIDEO_STILLS || `${servicesHost}:3001`;

// The video site's player, which plays the video that its address ends with.
export const videoPlayer = process.env.EXPO_PUBLIC_VIDEO_PLAYER || `${servicesHost}:3001/watch/`;

// The service's picture of someone who has none.
export const defaultAvatar =
  process.env.EXPO_PUBLIC_DEFAULT_AVATAR || `${servicesHost}:3001/pictures/nobody.svg`;

// Who sees the clubs that are there for tests: the service's list of numbers, and one number more.
export const testers = {
  listId: process.env.EXPO_PUBLIC_TESTERS_LIST || '000000000000000000000000',
  number: process.env.EXPO_PUBLIC_TESTER_NUMBER || '',
};

// Where the web versions of two apps are.
export const webVersions = {
  whatsApp: process.env.EXPO_PUBLIC_WHATSAPP_WEB || 'https://api.whatsapp.com',
  maps: process.env.EXPO_PUBLIC_MAPS_WEB || 'https://www.google.com',
};

export const services = {
  main: `${servicesHost}:3001/vantor/api/`,
  facility: `${servicesHost}:3003/vantor/api/`,
  payment: `${servicesHost}:3002/vantor/api/`,
  social: `${profileHost}:8000`,
  uploads: process.env.EXPO_PUBLIC_UPLOADS || `${servicesHost}:3001/uploads`,
};

export type Service = keyof typeof services;
