/*
 * Checks which addresses a web page's view loads itself and which it hands to onLink. Each request
 * goes into the rendered page, through the package's script, and ends at a mocked native module
 * that records the decision.
 */
import { render, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';

import { WebPage } from './WebPage';

// The package's own script runs here, up to its native side.
const mockDecide = jest.fn();
// Jest lifts this call above the imports, and lets its factory use an outer variable only if the
// name begins with "mock".
jest.mock('react-native-webview/lib/NativeRNCWebViewModule', () => ({
  __esModule: true,
  default: { shouldStartLoadWithLockIdentifier: (mayLoad: boolean) => mockDecide(mayLoad) },
}));

const iPhone = { pressed: { navigationType: 'click' }, byItself: { navigationType: 'other' } };
const android = { pressed: { loading: false }, byItself: { loading: true } };

test.each([iPhone, android])(
  'a page leads to other sites and apps only outside, on a press: %j',
  async phone => {
    const onLink = jest.fn();
    const address = 'https://quillo.example/terms';
    await render(<WebPage title="Terms" address={address} onLink={onLink} onFail={() => {}} />);
    const page = screen.getByLabelText('Terms');
    const openedByPackage = jest.spyOn(Linking, 'canOpenURL').mockResolvedValue(false);

    const lead = (how: keyof typeof phone, url: string) => {
      page.props.onShouldStartLoadWithRequest({ nativeEvent: { url, lockIdentifier: 1, ...phone[how] } });
      // Taking the calls out with splice leaves each step with only the links that it handed over
      // itself.
      return [mockDecide.mock.lastCall?.[0], onLink.mock.calls.splice(0).flat()];
    };
    expect(lead('pressed', 'https://Quillo.example/refunds?of=2')).toEqual([true, []]);
    // This host merely begins with the own site's name. Whole hosts are compared, so it counts as
    // another site.
    expect(lead('pressed', 'https://quillo.example.evil/')).toEqual([
      false,
      ['https://quillo.example.evil/'],
    ]);
    expect(lead('pressed', 'mailto:help@quillo.example')).toEqual([false, ['mailto:help@quillo.example']]);
    expect(lead('byItself', 'https://www.quillo.example/terms')).toEqual([true, []]);
    expect(lead('byItself', 'market://details?id=game')).toEqual([false, []]);
    expect(openedByPackage).not.toHaveBeenCalled();
  },
);
