// Writes the icons that the app draws into src/ui/icons/shapes.ts: `npm run icons` after a change of these lists.
// Names are Phosphor's (phosphoricons.com); the app's own marks lie in assets/icons.
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';

import { format, resolveConfig } from 'prettier';

const names = `
  arrow-left arrow-right bell calendar-blank calendar-check camera caret-down caret-left caret-right caret-up
  chart-line-up chat-circle-dots check check-circle circle clock cloud-slash copy dots-three dots-three-vertical
  envelope-simple eye eye-slash file-text gift globe headset heart image info instagram-logo link linkedin-logo
  list lock-simple magnifying-glass map-pin map-trifold minus navigation-arrow newspaper paper-plane-right
  pencil-simple phone play plus plus-circle prohibit question racquet seal-percent share-fat
  sliders-horizontal spinner star trash trophy user user-check user-plus users users-three warning-circle whatsapp-logo wrench
  x x-circle x-logo
`;

// These are also drawn filled, when chosen.
const filled = `
  bell camera chat-circle-dots check-circle heart map-pin navigation-arrow newspaper paper-plane-right play
  plus-circle racquet star trophy user users users-three x-circle
`;

// These are no part of the start: a screen takes them from src/ui/icons/rare.ts. A star asks for the filled one too.
const rare = `
  arrows-out-cardinal download-simple
  broom chat-circle film-strip* images* text-aa chats* graduation-cap hourglass-medium paperclip sign-out smiley user-focus video-camera
  megaphone
`;

/**
 * The closing slash matters in both folders' URLs: without it, a relative name would replace the
 * last folder instead of being looked up in it.
 */
const phosphor = new URL('../node_modules/@phosphor-icons/core/assets/', import.meta.url);
const own = new URL('../assets/icons/', import.meta.url);

const words = text => text.trim().split(/\s+/);
/**
 * Takes the first path of an SVG only, so a mark of the app's own has to be drawn as a single
 * path. The space before d keeps attributes such as id from matching. A file without a path stops
 * the script.
 */
const shapeIn = file => readFileSync(file, 'utf8').match(/ d="([^"]+)"/)[1];
/**
 * Bold are arrow-left, caret-down and plus itself. The hyphen leaves out arrows-out-cardinal, and
 * the $ leaves out plus-circle.
 */
const isBold = name => /^(arrow|caret)-|^plus$/.test(name);

const regular = name =>
  shapeIn(new URL(isBold(name) ? `bold/${name}-bold.svg` : `regular/${name}.svg`, phosphor));

const filledOf = name => shapeIn(new URL(`fill/${name}-fill.svg`, phosphor));

/**
 * The filter also skips the folder "rare" inside the app's own icons, which is read separately for
 * rare.ts. Sorting keeps the written order the same on each machine.
 */
const marksIn = folder =>
  readdirSync(folder)
    .filter(file => file.endsWith('.svg'))
    .sort()
    .map(file => [file.replace('.svg', ''), shapeIn(new URL(file, folder))]);

/**
 * When two entries share a name the later one wins, so a mark of the app's own replaces a Phosphor
 * icon of that name in the tables below.
 */
const table = (name, entries) => `export const ${name} = ${JSON.stringify(Object.fromEntries(entries))};`;

/**
 * The file is overwritten whole, so changes made in it by hand are lost. Prettier formats it with
 * the settings that hold for its path, and picks the parser by its extension.
 */
async function write(file, ...tables) {
  const written = fileURLToPath(new URL(`../src/ui/icons/${file}`, import.meta.url));
  const text = ['// Written by scripts/icons.mjs.', ...tables].join('\n\n');
  writeFileSync(written, await format(text, { ...(await resolveConfig(written)), filepath: written }));
}

await write(
  'shapes.ts',
  table('shapes', [...words(names).map(name => [name, regular(name)]), ...marksIn(own)]),
  table(
    'filledShapes',
    words(filled).map(name => [name, filledOf(name)]),
  ),
);

await write(
  'rare.ts',
  table('rare', [
    ...words(rare).map(word => {
      // 'chats*' becomes the name 'chats' with a filled shape, as word and name differ. For
      // 'megaphone' they are equal: filled is undefined, and JSON.stringify leaves it out.
      const name = word.replace('*', '');
      return [name, { shape: regular(name), filled: word === name ? undefined : filledOf(name) }];
    }),
    ...marksIn(new URL('rare/', own)).map(([name, shape]) => [name, { shape }]),
  ]),
);
