// What only a phone's own lists and fields would show. No phone runs here: these run React Native's script for them.
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useEffect } from 'react';
import { DeviceEventEmitter, FlatList, ScrollView, Text, TextInput } from 'react-native';

import { CellField } from './CellField';
import { Field } from './Field';
import { FigureInput } from './FigureInput';
import { Window } from './layers/Window';
import { List } from './List';

// The stand-ins of these two are kinder than they are.
jest.unmock('react-native/Libraries/Components/ScrollView/ScrollView');
jest.unmock('react-native/Libraries/Modal/Modal');

const one = { rows: ['row'], idOf: String };
/**
 * Looks for the native scroll views themselves, so a list that gave up its own scroller would be
 * missing from the count.
 */
const scrollers = () => screen.container.queryAll(({ type }) => type === 'RCTScrollView');

afterEach(() => jest.restoreAllMocks());

test('a list in a layer scrolls by itself, whatever scrolls around its owner', async () => {
  const complaints = jest.spyOn(console, 'error');
  const layer = (
    <Window label="Choices" onBack={() => {}}>
      <List {...one} draw={row => <Text>{row}</Text>} />
    </Window>
  );
  // The outer list draws the layer as its only row, so a second scroller can only be that of the
  // list inside.
  await render(<List {...one} draw={() => layer} />);
  expect(scrollers()).toHaveLength(2);
  // React Native complains through console.error when a list stands inside a plain ScrollView of
  // the same direction. Silence shows that the layer keeps its list apart from the scroller around
  // it.
  await render(<ScrollView>{layer}</ScrollView>);
  expect(complaints).not.toHaveBeenCalled();
});

test('a list that can no longer be pulled keeps its rows', async () => {
  const built = jest.fn();
  function Row() {
    // Runs once per mount, so a second call would mean that the row was thrown away and built
    // anew.
    useEffect(() => void built(), []);
    return null;
  }
  await render(<List {...one} draw={() => <Row />} onRefresh={async () => {}} />);
  await screen.rerender(<List {...one} draw={() => <Row />} />);
  expect(built).toHaveBeenCalledTimes(1);
});

test.each([
  ['under the keyboard is brought above it', 600, [[expect.objectContaining({ y: 256 })]]],
  ['above the keyboard stays', 200, []],
])('a figure of a list %s', async (_, top, moves) => {
  // Answers a measurement as the native side would: x, y, width and height.
  const at = (y: number, height: number) => (tell: (...place: number[]) => void) => tell(0, y, 390, height);
  const scrollTo = jest.fn();
  jest.spyOn(FlatList.prototype, 'getScrollResponder').mockReturnValue({
    getNativeScrollRef: () => ({ measureInWindow: at(100, 300) }),
    getInnerViewRef: () => ({ measureInWindow: at(100, 2000) }),
    scrollTo,
  } as never);
  jest.spyOn(TextInput.prototype, 'measureInWindow').mockImplementation(at(top, 44));
  await render(<List {...one} draw={() => <FigureInput aria-label="Points" />} />);
  await fireEvent(screen.getByLabelText('Points'), 'focus');
  // The list's frame ends at 100 + 300 = 400. A field at 600 ends at 644, so 244 of it lie below,
  // and the expected 256 leaves 12 more free. A field at 200 ends at 244 and needs no move.
  await act(() => DeviceEventEmitter.emit('keyboardDidShow', { endCoordinates: {} }));
  expect(scrollTo.mock.calls).toEqual(moves);
});

test.each([
  ['field', Field],
  ['cell', CellField],
])('a %s takes in a text that is longer than one may type', async (_, Box) => {
  await render(<Box label="Points" caption="" value="12000" maxLength={4} onChange={() => {}} />);
  // "12000" has five characters, so the limit of 4 gives way to the length of the value.
  expect(screen.getByLabelText('Points').props.maxLength).toBe(5); // or Android cuts it, and an iPhone locks it
});
