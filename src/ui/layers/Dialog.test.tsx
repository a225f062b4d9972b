import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { useState } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { showToast } from '../toasts';
import { Dialog } from './Dialog';
import { Toasts } from './Toasts';

const metrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, left: 0, right: 0, bottom: 0 },
};

const answered = jest.fn();

// Forgets its question at once, as the app's own host of questions does.
function Asking({ isFirm = false }) {
  const [question, setQuestion] = useState<string | undefined>('Delete this chat?');
  const reply = (answer: string) => {
    answered(answer);
    setQuestion(undefined);
  };
  return (
    <SafeAreaProvider initialMetrics={metrics}>
      <Dialog
        isOpen={question !== undefined}
        onClose={isFirm ? undefined : () => reply('cancelled')}
        description={question ?? ''}
        buttons={question ? [{ title: 'Delete', look: 'danger', onPress: () => reply('deleted') }] : []}
      />
      <Toasts />
    </SafeAreaProvider>
  );
}

const goBack = () => fireEvent(screen.getByLabelText('Delete this chat?'), 'accessibilityEscape');
const untilStill = () => act(() => jest.advanceTimersByTime(300));

beforeEach(() => void jest.useFakeTimers());

test('shows its question until it has left', async () => {
  await render(<Asking />);
  await userEvent.press(screen.getByRole('button', { name: 'Delete' }));
  expect(screen.getByText('Delete this chat?')).toBeOnTheScreen();
  await untilStill();
  expect(screen.queryByText('Delete this chat?')).not.toBeOnTheScreen();
  expect(answered.mock.calls).toEqual([['deleted']]);
});

test('going back cancels', async () => {
  await render(<Asking />);
  await goBack();
  await untilStill();
  expect(screen.queryByText('Delete this chat?')).not.toBeOnTheScreen();
  expect(answered.mock.calls).toEqual([['cancelled']]);
});

test('going back leaves a firm dialog open', async () => {
  await render(<Asking isFirm />);
  await goBack();
  await untilStill();
  expect(screen.getByRole('button', { name: 'Delete' })).toBeOnTheScreen();
});

test('a toast shows once, over the dialog and after it', async () => {
  await render(<Asking />);
  const shown = () => screen.getAllByText('No network').length;
  await act(() => showToast({ type: 'error', text1: 'Quillo', text2: 'No network', time: 3500 }));
  expect(shown()).toBe(1);
  await act(() => showToast({ type: 'error', text1: 'Quillo', text2: 'No network', time: 3500 }));
  expect(shown()).toBe(1);
  await goBack();
  await untilStill();
  expect(shown()).toBe(1);
  await act(() => jest.advanceTimersByTime(3500));
  expect(screen.queryByText('No network')).not.toBeOnTheScreen();
});
