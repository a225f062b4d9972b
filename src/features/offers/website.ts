import { webAddress } from '../../rules/webAddress';

// Written with or without its scheme. What is no address leads nowhere.
export const websiteOf = (website = '') =>
  website ? (webAddress(website) ?? webAddress(`http://${website}`)) : undefined;
