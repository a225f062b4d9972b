import { expect, test } from './quillo';

const inside = 'mmkv.default\\root';

test('a signed-in user starts inside, stays in after a restart, and leaves nothing behind', async ({ page, signIn }) => {
  await signIn('9000000001');
  await page.goto('/');
  await expect(page.getByRole('tab', { name: 'Play' })).toBeVisible();
  await page.reload();
  await expect(page.getByRole('tab', { name: 'Play' })).toBeVisible();

  await page.goto('/Accounts');
  await page.getByRole('button', { name: 'Logout' }).click();
  await expect(page.getByText('Login', { exact: true })).toBeVisible();
  const saved = await page.evaluate(key => localStorage.getItem(key), inside);
  expect(JSON.parse(saved!)).toMatchObject({
    AuthReducer: { accessToken: '' },
    UserInfo: { user: null, privateChats: [], publicGroups: [] },
  });
});

test('a session that the services have ended leads to the login, and pushes stop', async ({ page, signIn, sandbox }) => {
  await signIn('9000000001');
  await page.goto('/Accounts');
  await expect(page.getByRole('tab', { name: 'Play' })).toBeVisible();
  await sandbox.post('expire', { mobile: '9000000001' });
  await page.reload();
  await expect(page.getByText('Login', { exact: true })).toBeVisible();

  await sandbox.post('push', { mobile: '9000000001', title: 'Not for you', body: 'any more', data: {} });
  await expect(page.getByText('Not for you')).toHaveCount(0);
});

test('pushes: shown and counted in front, opened once from behind and from closed', async ({ page, signIn, sandbox }) => {
  const push = (data: object, opened?: string) =>
    sandbox.post('push', { mobile: '9000000001', title: 'Court 2 is free', body: 'Tonight at 8', data, opened });
  const clicks = async () =>
    (await sandbox.log('requests')).filter(({ path }) => String(path).includes('click-count')).length;

  await signIn('9000000001');
  await page.goto('/home');
  await expect
    .poll(async () => (await sandbox.log('requests')).some(({ path }) => String(path).includes('pushnotification-token')))
    .toBe(true);

  await push({ notificationFor: 'SIMPLE', redirectURL: 'Accounts', pushnotificationId: 'p1' });
  await expect(page.getByText('Court 2 is free')).toBeVisible();
  await expect.poll(clicks).toBe(1);
  await expect(page).toHaveURL(/home/);

  await push({ notificationFor: 'SIMPLE', redirectURL: 'Accounts', pushnotificationId: 'p2' }, 'behind');
  await expect(page).toHaveURL(/Accounts/);
  await expect.poll(clicks).toBe(2);

  await page.goto('about:blank');
  await push({ notificationFor: 'SIMPLE', redirectURL: 'Accounts', pushnotificationId: 'p3' }, 'closed');
  await page.goto('/home');
  await expect(page).toHaveURL(/Accounts/);
  await expect.poll(clicks).toBe(3);
  await page.goto('/home');
  await page.waitForTimeout(500);
  await expect(page).toHaveURL(/home/);
});
