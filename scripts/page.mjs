import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

const art = 'assets/assets/art';

// Metro lets every start load what two doors share. No first screen needs it, so the page only names it, for
// platform/sharedCode. The pictures that stand in the page get the addresses that they have in this build.
export function finishPage(folder) {
  const file = join(folder, 'index.html');
  const pictures = readdirSync(join(folder, art));
  const page = readFileSync(file, 'utf8')
    .replace(
      /<script src="([^"]+\/__common-[^"]+)" defer><\/script>/,
      '<link id="shared-code" as="script" href="$1" />',
    )
    .replace(/art\/([\w-]+)\.svg/g, (_, name) => {
      const picture = pictures.find(one => one.startsWith(`${name}.`));
      if (!picture) throw new Error(`The page shows ${name}.svg, which the build doesn't have`);
      return `art/${picture}`;
    });
  if (!page.includes('id="shared-code"')) throw new Error('The build has no __common script any more');
  writeFileSync(file, page);
}
