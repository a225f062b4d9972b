import { isOnline } from '../../platform/network';
import { openOutside } from '../../platform/links';
import { pages, supportEmail } from '../../services/settings';
import { errorToast } from '../../shell/toast';

// The operator's pages. Their screens are "WebView" and those beside this file.
export const operatorPages = {
  terms: { title: 'Terms of Use', link: `${pages}/TermsUse.html` },
  privacy: { title: 'Privacy Policy', link: `${pages}/PrivacyPolicy.html` },
  policy: { title: 'Cancellation & Return Policy', link: `${pages}/CancellationPolicyRefund.html` },
  faqs: { title: 'Frequently Asked Questions (FAQs)', link: `${pages}/FAQs.html` },
};

// A page of the web is opened only while there is a connection to load it with.
export async function whenOnline(open: () => void) {
  if (await isOnline()) open();
  else errorToast('Internet connection is unavailable.');
}

export const writeToSupport = () =>
  openOutside(`mailto:${supportEmail}`).catch(error => console.warn('No app takes mail', error));
