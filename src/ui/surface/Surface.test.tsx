// No phone runs here: these give each phone's surface the events that its scrollers and fingers send.
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView, Text } from 'react-native';

import { touches, type Area } from './sight';
import { OneScroller, TwoScrollers } from './Surface';

const frame = { width: 400, height: 600 };
/**
 * So far apart that, at the places these tests scroll to, only one of them is near.
 */
const marks = [0, 2000, 4000];

async function show(Surface: typeof OneScroller) {
  const drawing = (reveal?: Area) => (
    <Surface label="Drawing" width={1000} height={8000} reveal={reveal}>
      {near => marks.map(top => touches({ top, height: 20 }, near) && <Text key={top}>{`at ${top}`}</Text>)}
    </Surface>
  );
  await render(drawing());
  await fireEvent(screen.getByLabelText('Drawing'), 'layout', { nativeEvent: { layout: frame } });
  return (area: Area) => screen.rerender(drawing(area));
}

/**
 * In TwoScrollers the label belongs to the vertical scroller, so there only y is taken from this
 * event.
 */
const scroll = (y: number, zoomScale = 1) =>
  fireEvent.scroll(screen.getByLabelText('Drawing'), {
    nativeEvent: { contentOffset: { x: 0, y }, layoutMeasurement: frame, zoomScale },
  });

const drawn = () => screen.queryAllByText(/^at/).map(mark => mark.props.children);

test.each([OneScroller, TwoScrollers])(
  '%p draws what is near, and reveals by the shortest way',
  async Surface => {
    const scrollTo = jest.mocked(ScrollView.prototype.scrollTo);
    const reveal = await show(Surface);
    expect(drawn()).toEqual(['at 0']);
    await scroll(1900);
    expect(drawn()).toEqual(['at 2000']);

    await reveal({ left: 200, top: 2000, width: 300, height: 200 });
    // The area ends at 500, and with a margin of 12 in a frame of 400 that asks for x = 112. Its
    // height already fits, so y stays 1900. TwoScrollers sends x and y in separate calls, hence
    // the merging.
    expect(Object.assign({}, ...scrollTo.mock.calls.flat())).toMatchObject({ x: 112, y: 1900 });
  },
);

test('an iPhone that has zoomed out draws what it then sees', async () => {
  await show(OneScroller);
  // At half size, 1900 and 600 on the screen are 3800 and 1200 of the drawing, which takes in the
  // mark at 4000 and leaves out the one at 2000.
  await scroll(1900, 0.5);
  expect(drawn()).toEqual(['at 4000']);
});

test('two fingers on Android shrink it to half, and no further', async () => {
  await show(TwoScrollers);
  const paper = screen.getByText('at 0').parent!.parent!;
  // The first distance is only remembered. The second gives 300 / 400 = 0.75, and the third would
  // give 0.05 but is held at 0.5.
  for (const apart of [400, 300, 20]) {
    const touches = [0, apart].map(pageX => ({ pageX, pageY: 0 }));
    await act(() => paper.props.onResponderMove({ nativeEvent: { touches } }));
  }
  expect(paper).toHaveStyle({ width: 500, minHeight: 4000 });
});
