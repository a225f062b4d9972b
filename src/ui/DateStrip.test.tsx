/*
 * Checks when the strip of days scrolls, what it shows for an index outside its list, and what a
 * press reports. The real Strip is replaced by a plain View whose ref offers a recorded scrollTo,
 * so a jump can be read as a number.
 */
import { render, screen, userEvent } from '@testing-library/react-native';
import { useImperativeHandle, type ReactNode, type Ref } from 'react';
import { View } from 'react-native';

import { DateStrip } from './DateStrip';

/**
 * Shared by the tests: an expected empty list of jumps holds only if its calls are cleared in
 * between.
 */
const scrollTo = jest.fn();

interface StripProps {
  ref: Ref<unknown>;
  children: ReactNode;
}

// Jest lifts this call above the imports and lets its factory use outside names that begin with
// 'mock', in either case.
jest.mock('./Strip', () => ({ Strip: (props: StripProps) => MockStrip(props) }));

function MockStrip({ ref, children }: StripProps) {
  useImperativeHandle(ref, () => ({ scrollTo }));
  return <View>{children}</View>;
}

/**
 * Builds a new array at each call, so equal dates never mean the same object.
 */
const days = (first: number) => [0, 1, 2, 3].map(later => ({ date: `2025-03-${first + later}` }));
const jumps = () => scrollTo.mock.calls.map(([{ x }]) => x);

test('only another choice or another list brings the chosen day to the start', async () => {
  const { rerender } = await render(<DateStrip dateList={days(10)} selectedIndex={2} />);
  await rerender(<DateStrip dateList={days(10)} selectedIndex={2} />);
  // Index 2 times a cell of 50 and a gap of 10.
  expect(jumps()).toEqual([120]);
  await rerender(<DateStrip dateList={days(10)} selectedIndex={3} />);
  await rerender(<DateStrip dateList={days(20)} selectedIndex={3} />);
  expect(jumps()).toEqual([120, 180, 180]);
});

test('a choice outside the list: the month of today, nothing chosen, no jump', async () => {
  jest.useFakeTimers({ now: new Date('2026-08-05T12:00:00Z') });
  await render(<DateStrip dateList={days(10)} selectedIndex={9} />);
  expect(screen.getByText('August 2026')).toBeOnTheScreen();
  expect(screen.queryByRole('radio', { checked: true })).not.toBeOnTheScreen();
  expect(jumps()).toEqual([]);
});

test('a press tells the day, also the one that is chosen already', async () => {
  const choose = jest.fn();
  await render(<DateStrip dateList={days(28)} selectedIndex={3} onDateSelection={choose} />);
  await userEvent.press(screen.getByRole('radio', { name: 'Mon 31 March' }));
  expect(choose).toHaveBeenCalledWith({ date: '2025-03-31' }, 3);
});
