// The bundles that the Android and iOS apps carry, or those of the platforms that are named.
import { build } from './build.mjs';

const named = process.argv.slice(2);

for (const platform of named.length ? named : ['android', 'ios']) {
  console.log(`Building the ${platform} bundle…`);
  build(platform);
}
