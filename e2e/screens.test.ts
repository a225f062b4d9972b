import { test } from './quillo';
import { playerOf, screens, signedOutScreens, visit } from './screens';

for (const [name, way] of Object.entries(screens)) {
  test(`${name} opens`, async ({ page, signIn }) => {
    await signIn(playerOf(way));
    await visit(page, name, way);
  });
}

for (const [name, way] of Object.entries(signedOutScreens)) {
  test(`${name} opens on the way in`, ({ page }) => visit(page, name, way));
}
