// The bundles that the Android and iOS apps carry.
import { build } from './build.mjs';

for (const platform of ['android', 'ios']) {
  console.log(`Building the ${platform} bundle…`);
  build(platform);
}
