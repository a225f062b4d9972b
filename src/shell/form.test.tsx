import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { storage } from '../platform/storage';
import { draft } from '../store/drafts';
import { forgetSaved } from '../store/saved';
import { store } from '../store/store';
import { Field } from '../ui/Field';
import { useForm } from './form';

jest.mock('../platform/storage/device', () => {
  const kept = new Map<string, string>();
  return {
    device: {
      getString: (key: string) => kept.get(key),
      set: (key: string, text: string) => kept.set(key, text),
      remove: (key: string) => kept.delete(key),
      getAllKeys: () => [...kept.keys()],
    },
  };
});

interface Visit {
  name: string;
  courts: { id: number; title: string }[];
}

const forgetDrafts = () => forgetSaved(name => name === 'drafts u1');

const start: Visit = { name: 'Smash Yard', courts: [] };
const problemsWith = ({ name }: Visit) => (name.trim() ? {} : { name: 'Enter a name' });

function Editor({ start, draft }: { start: Visit; draft?: string }) {
  const { values, changes, problems, change, judge, forget } = useForm({ start, problemsWith, draft });
  return (
    <>
      <Field label="Name" value={values.name} error={problems.name} onChange={name => change({ name })} />
      <Text onPress={judge}>Judge</Text>
      <Text onPress={() => forget({ name: 'Ace Club' })}>Accept</Text>
      <Text onPress={() => change({ courts: [...values.courts, { id: 0, title: 'Centre' }] })}>Add</Text>
      <Text onPress={() => change({ courts: [] })}>Remove</Text>
      <Text
        onPress={() =>
          [1, 2].forEach(id => change(({ courts }) => ({ courts: [...courts, { id, title: '' }] })))
        }
      >
        Two answers
      </Text>
      <Text testID="changes">{JSON.stringify(changes)}</Text>
    </>
  );
}

const type = (text: string) => fireEvent.changeText(screen.getByLabelText('Name'), text);
const press = (words: string) => fireEvent.press(screen.getByText(words));
const changes = () => JSON.parse(screen.getByTestId('changes').props.children);

beforeEach(() => {
  forgetDrafts();
  store.dispatch({ type: 'SESSION_STARTED', payload: { accessToken: 'x', user: { _id: 'u1' } as never } });
});

test('only what differs from the record is a change, lists included', async () => {
  await render(<Editor start={start} />);
  await type('Ace Club');
  await press('Add');
  expect(changes()).toEqual({ name: 'Ace Club', courts: [{ id: 0, title: 'Centre' }] });
  await press('Remove');
  await type('Smash Yard');
  expect(changes()).toEqual({});
});

test('where the record may be old, what was typed is a change also where it reads as before', async () => {
  const { result } = await renderHook(() => useForm({ start, problemsWith, mayBeOld: true }));
  await act(() => result.current.change({ name: 'Ace Club' }));
  await act(() => result.current.change({ name: start.name }));
  expect(result.current.changes).toEqual({ name: start.name });
});

test('nothing is judged before the first try, everything after it', async () => {
  await render(<Editor start={start} />);
  await type(' ');
  expect(screen.queryByText('Enter a name')).toBeNull();
  await press('Judge');
  expect(screen.getByText('Enter a name')).toBeTruthy();
  await type('A');
  expect(screen.queryByText('Enter a name')).toBeNull();
});

test('a draft comes back over the record as it is then, and what was accepted leaves it', async () => {
  const { unmount } = await render(<Editor start={start} draft="visit" />);
  await type('Ace Club');
  await press('Add');
  await unmount();
  await render(<Editor start={{ ...start, name: 'Renamed elsewhere' }} draft="visit" />);
  expect(screen.getByLabelText('Name').props.value).toBe('Ace Club');
  await press('Accept');
  expect(screen.getByLabelText('Name').props.value).toBe('Renamed elsewhere');
  expect(changes()).toEqual({ courts: [{ id: 0, title: 'Centre' }] });
});

test('two answers that come at once both find their place, also after the page was left', async () => {
  const { unmount } = await render(<Editor start={start} draft="visit" />);
  await press('Two answers');
  await unmount();
  await render(<Editor start={start} draft="visit" />);
  expect(changes().courts).toHaveLength(2);
});

test('an answer that outlasts the sign-out does not bring the draft back', () => {
  const before = draft('visit', start);
  forgetDrafts();
  draft('visit', start);
  before.put({ name: 'Ace Club' });
  expect(storage.read('drafts u1')).toBeUndefined();
});

test('its functions stay the same while somebody types: only the field in hand is drawn again', async () => {
  const { result } = await renderHook(() => useForm({ start, problemsWith }));
  const { change, hold } = result.current;
  await act(() => change({ name: 'Ace Club' }));
  expect(result.current.values.name).toBe('Ace Club');
  expect(result.current.change).toBe(change);
  expect(result.current.hold).toBe(hold);
});
