import { record } from '../recorder';

type Properties = Record<string, unknown>;

const sink = (name: 'marketing' | 'attribution' | 'appEvents') => (event: string, properties: Properties) =>
  record('analytics', { sink: name, name: event, properties });

// The seam for the vendors' SDKs: a deployment puts its adapters here.
export const sinks = {
  marketing: sink('marketing'),
  attribution: sink('attribution'),
  appEvents: sink('appEvents'),
};

// What the marketing service keeps of a user, beside the events.
export const setUserProfile = (properties: Properties) => sinks.marketing('profile', properties);
export const setUserLocation = (position: object) => sinks.marketing('location', { ...position });
export const countUp = (counter: string) => sinks.marketing('counter', { [counter]: 1 });
