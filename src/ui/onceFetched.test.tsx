/*
 * Takes one fetched part through a failed fetch and then a successful one. The unmount between
 * them matters, since the fetch runs once per mount.
 */
import { render, screen } from '@testing-library/react-native';

import { onceFetched } from './onceFetched';
import { Text } from './Text';

it('shows something else without a connection, and asks again the next time', async () => {
  const page = { default: () => <Text>The page</Text> };
  const fetch = jest.fn().mockRejectedValueOnce(new Error('offline')).mockResolvedValue(page);
  const Page = onceFetched(fetch, () => <Text>Not there</Text>);

  const first = await render(<Page />);
  expect(await screen.findByText('Not there')).toBeTruthy();
  await first.unmount();

  await render(<Page />);
  expect(await screen.findByText('The page')).toBeTruthy();
});
