// Writes India's cities, from which a player chooses one: `npm run cities` fetches the newest data set.
import { execFileSync } from 'node:child_process';
import { copyFileSync, mkdtempSync, readFileSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { format, resolveConfig } from 'prettier';

/**
 * The package is unpacked in a fresh temporary folder, so the checkout receives only the two files
 * written at the end.
 */
const folder = mkdtempSync(join(tmpdir(), 'cities-'));
const target = join(import.meta.dirname, '../src/features/location/cities');

const archive = execFileSync('npm', ['pack', '--silent', '@countrystatecity/countries@1'], { cwd: folder });
execFileSync('tar', ['-xzf', String(archive).trim()], { cwd: folder });

const india = join(folder, 'package/dist/data/India-IN');
const read = file => JSON.parse(readFileSync(join(india, file), 'utf8'));
const byName = (one, other) => one.name.localeCompare(other.name, 'en');

// A state's code, then its cities: [name, latitude, longitude].
const states = read('states.json')
  .sort(byName)
  .flatMap(({ iso2 }) => {
    // A state's folder ends in a hyphen and its code: for KA it is the one ending in "-KA". A
    // state without a folder yields an empty list, which flatMap drops.
    const own = readdirSync(india).find(name => name.endsWith(`-${iso2}`));
    if (!own) return [];
    const cities = read(`${own}/cities.json`).sort(byName);
    return [[iso2, cities.map(({ name, latitude, longitude }) => [name, latitude, longitude])]];
  });

const written = join(target, 'india.json');
/**
 * The filepath lets Prettier choose its JSON parser by the extension.
 */
const options = { ...(await resolveConfig(written)), filepath: written };
writeFileSync(written, await format(JSON.stringify(states), options));
copyFileSync(join(folder, 'package/LICENSE'), join(target, 'LICENSE'));
rmSync(folder, { recursive: true });
