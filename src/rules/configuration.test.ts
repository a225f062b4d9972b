import { asConfigured, hasTab, homeSections, isListed, isOff, isOn, leadsToTab } from './configuration';

it.each([
  ['false', true],
  ['true', false],
  [false, false],
  ['', false],
  [undefined, false],
])('disabled: %p turns it on: %p', (disabled, on) => expect(isOn(disabled)).toBe(on));

it.each([
  [false, true],
  [0, true],
  ['', true],
  ['0', true],
  [true, false],
  ['false', false],
  [undefined, false],
])('the flag %p says no: %p', (flag, off) => expect(isOff(flag)).toBe(off));

it.each([
  [['98765 43210'], 9876543210, true],
  [['9000000001', ' 9000000002 '], 9000000002, true],
  [['9000000001'], 9000000002, false],
  [['9000000001'], '9000000001', true],
  [[''], undefined, false],
  [undefined, 9000000001, false],
])('%p lists %p: %p', (numbers, mobileno, listed) => expect(isListed(numbers, mobileno)).toBe(listed));

it('lists a number that was typed as one', () => {
  const { whitelistedNumbersNRT } = asConfigured({ whitelistedNumbersNRT: [null, 9000000001] });
  expect(isListed(whitelistedNumbersNRT, 9000000001)).toBe(true);
});

describe('a tab', () => {
  it.each([
    [{}, true, false],
    [{ bottomTabShow: { chat: true } }, true, true],
    [{ bottomTabShow: { chat: false } }, false, false],
    [{ bottomTabShow: { home: true } }, false, false],
  ])('%j: in the bar %p, led to %p', (config, inBar, ledTo) => {
    expect(hasTab(config, 'chat')).toBe(inBar);
    expect(leadsToTab(config, 'chat')).toBe(ledTo);
  });
});

describe('the sections of a home', () => {
  const homeFlags = [
    { name: 'Offers', visible: true },
    { name: 'Banners', visible: false },
    { name: 'Howto', visible: true },
  ];

  it('are the built-in ones until the operator lists others', () => {
    expect(homeSections({})).not.toContain('Events');
    expect(homeSections({}, 'older')).toContain('Events');
    expect(homeSections({ homeFlags: [] })).toEqual([]);
  });

  it('keep the order of the list, and have "Howto" only when that is on', () => {
    expect(homeSections({ homeFlags })).toEqual(['Offers']);
    expect(homeSections({ homeFlags, how_to_section_on_homepage_disabled: 'false' })).toEqual([
      'Offers',
      'Howto',
    ]);
  });
});
