// Generates the Android and iOS projects as a build does, beside the checkout and without a network, and reads them.
import assert from 'node:assert/strict';
import { execFile } from 'node:child_process';
import {
  cpSync,
  existsSync,
  globSync,
  mkdtempSync,
  readFileSync,
  rmSync,
  symlinkSync,
  writeFileSync,
} from 'node:fs';
import { tmpdir } from 'node:os';
import { basename, join, resolve } from 'node:path';
import { after, test } from 'node:test';
import { promisify } from 'node:util';

import { Fonts } from '../src/ui/theme/fonts.ts';

/**
 * Relative to a project's root, as read and has expect it.
 */
const android = 'android/app/src/main';
/**
 * Holds both projects and the files that the settings name, and goes when the tests have ended,
 * whether they passed or not.
 */
const place = mkdtempSync(join(tmpdir(), 'quillo-'));
after(() => rmSync(place, { recursive: true, force: true }));

const firebase = join(place, 'firebase.json');
const certificate = join(place, 'certificate.pem');
writeFileSync(firebase, '{ "project_info": {} }');
writeFileSync(certificate, 'the-certificate');

/**
 * The values are made up and easy to find again in the generated files. The certificate's path is
 * relative: from the root of the project "full", one folder up is where certificate.pem was
 * written.
 */
const settings = {
  BUILD_NUMBER: '42',
  GOOGLE_MAPS_KEY: 'the-maps-key',
  GOOGLE_SERVICES_FILE: firebase,
  UPDATES_URL: 'https://updates.quillo.example',
  UPDATES_CERTIFICATE: '../certificate.pem',
};
/**
 * Both projects are generated at the same time, before the first test is registered. "bare" names
 * the same settings as "full", so that values from the surrounding environment can't slip in.
 */
const [full, bare] = await Promise.all([
  generate('full', settings),
  generate('bare', Object.fromEntries(Object.keys(settings).map(name => [name, '']))),
]);

async function generate(name, given) {
  const root = join(place, name);
  // The project is generated from these copies, so the checkout gets no android or ios folder from
  // it.
  for (const file of ['app.json', 'app.config.js', 'package.json', 'assets']) {
    cpSync(file, join(root, file), { recursive: true });
  }
  // The packages are linked, not copied, as both projects only need to find them. 'junction'
  // counts on Windows alone, where such a link needs no special rights.
  symlinkSync(resolve('node_modules'), join(root, 'node_modules'), 'junction');
  // What is given stands last and so wins over variables of the same name in the environment.
  const env = { ...process.env, CI: '1', EXPO_NO_TELEMETRY: '1', EXPO_OFFLINE: '1', ...given };
  const expo = (...args) =>
    promisify(execFile)(process.execPath, [resolve('node_modules/expo/bin/cli'), ...args], {
      cwd: root,
      env,
    });
  // The template comes from the installed expo package, which spares the download that prebuild
  // would otherwise need.
  await expo('prebuild', '--no-install', '--template', resolve('node_modules/expo/template.tgz'));

  const read = file => readFileSync(join(root, file), 'utf8');
  return {
    read,
    has: file => existsSync(join(root, file)),
    manifest: read(`${android}/AndroidManifest.xml`),
    info: read('ios/Quillo/Info.plist'),
    config: JSON.parse((await expo('config', '--type', 'public', '--json')).stdout), // as the app reads it
  };
}

/**
 * Returns what the first group of the pattern found, for each match. The pattern needs the flag g,
 * or matchAll throws.
 */
const all = (text, pattern) => [...text.matchAll(pattern)].map(([, found]) => found);
/**
 * Sorted, since the iOS test compares it with a sorted list.
 */
const faces = Object.values(Fonts).sort();

// Follows each face along the whole chain: the name registered in MainApplication, its font
// family's XML, the .ttf named there, and the name inside that file. A face that isn't registered
// leaves the family undefined, and reading its XML then fails the test.
test('Android knows every face by the name that the app asks for', () => {
  const application = bare.read(`${android}/java/com/vantor/quillo/MainApplication.kt`);
  for (const face of faces) {
    const [family] = all(application, new RegExp(`addCustomFont\\(this, "${face}", R.font.(\\w+)`, 'g'));
    const [file] = all(bare.read(`${android}/res/font/${family}.xml`), /@font\/(\w+)/g);
    assert.equal(nameInside(`${android}/res/font/${file}.ttf`), face);
  }
});

test('iOS carries the faces that the app asks for', () => {
  const files = all(bare.read('ios/Quillo.xcodeproj/project.pbxproj'), /path = "?([^";]+\.ttf)/g);
  assert.deepEqual(files.map(file => nameInside(`ios/${file}`)).sort(), faces);
  assert.deepEqual(
    all(bare.info, /<string>(.+\.ttf)</g),
    files.map(file => basename(file)),
  );
});

// A font's PostScript name: the record 6 of its table "name".
function nameInside(file) {
  // The file is read from the project "bare", so the path is relative to that root.
  const font = readFileSync(join(place, 'bare', file));
  // The first "name" in the file is expected to be the tag in the table directory at its start.
  // The table's offset stands 8 bytes after the tag's beginning, behind the tag and a checksum of
  // 4 bytes each.
  const table = font.readUInt32BE(font.indexOf('name') + 8);
  let record = table + 6;
  // Records follow a header of 6 bytes and take 12 each, so the third begins at table + 30. The
  // number of the name is at byte 6 of a record. The font must have a record 6, as the loop has no
  // other end.
  while (font.readUInt16BE(record + 6) !== 6) record += 12;
  // Adds up three offsets: the table in the file, the text storage in the table, and this text in
  // the storage.
  const start = table + font.readUInt16BE(table + 4) + font.readUInt16BE(record + 10);
  // Names may be stored with two bytes a letter: "A" is then 00 41, and dropping the zero byte
  // leaves "A". This works because PostScript names are plain ASCII.
  return font.toString('latin1', start, start + font.readUInt16BE(record + 8)).replaceAll('\0', '');
}

// Gradle's merge of the manifests isn't run but imitated: what the app and its packages ask for,
// less what the app's manifest removes. The list is exact, so a new package that brings a
// permission along fails here until it is either listed or blocked.
test('Android asks only for what the app uses, with all that its packages bring along', () => {
  const ofPackages = globSync('node_modules/{*,@*/*}/android/src/main/AndroidManifest.xml');
  const manifests = [full.manifest, ...ofPackages.map(file => readFileSync(file, 'utf8'))].join('');
  const asked = all(manifests, /<uses-permission[^>]*?"android\.permission\.(\w+)"/g);
  // A removal is itself a uses-permission element, so it also counts as asked; subtracting the
  // blocked ones takes it out again.
  const blocked = all(full.manifest, /"android\.permission\.(\w+)" tools:node="remove"/g);
  assert.deepEqual([...new Set(asked).difference(new Set(blocked))].sort(), [
    'ACCESS_COARSE_LOCATION',
    'ACCESS_FINE_LOCATION',
    'ACCESS_NETWORK_STATE',
    'ACCESS_WIFI_STATE',
    'CAMERA',
    'INTERNET',
    'POST_NOTIFICATIONS',
    'READ_CONTACTS',
    'READ_EXTERNAL_STORAGE', // this and writing: for photos on older phones
    'RECEIVE_BOOT_COMPLETED',
    'VIBRATE',
    'WRITE_EXTERNAL_STORAGE',
  ]);
});

// The list is exact here too: a permission that a plugin adds fails the test, as does one that
// disappears.
test('iOS asks only for what the app uses, in its own words', () => {
  assert.deepEqual(all(full.info, /<key>NS(\w+)UsageDescription/g).sort(), [
    'Camera',
    'Contacts',
    'LocationWhenInUse',
    'Microphone', // the camera records no video without it
    'PhotoLibrary',
    'PhotoLibraryAdd',
  ]);
  // A text that a package supplies by default wouldn't begin with the app's name.
  for (const reason of all(full.info, /UsageDescription<\/key>\s*<string>(.*)</g))
    assert.match(reason, /^Quillo /);
  assert.doesNotMatch(full.info, /UIBackgroundModes/);
});

test('Apple is told of all that leaves the phone', () => {
  const declared = all(bare.read('ios/Quillo/PrivacyInfo.xcprivacy'), />NSPrivacyCollectedDataType(\w+)</g);
  // From the permission in Info.plist to the kind of data in the privacy manifest. The first
  // assertion below keeps this table current: a permission that is no longer asked for fails
  // there.
  const readable = {
    Contacts: 'Contacts',
    PhotoLibrary: 'PhotosorVideos',
    LocationWhenInUse: 'PreciseLocation',
  };
  for (const [permission, data] of Object.entries(readable)) {
    assert.ok(full.info.includes(`NS${permission}UsageDescription`), permission);
    assert.ok(declared.includes(data), data);
  }
  // The file must also be among the project's resources: lying in the folder alone doesn't bring
  // it into the app.
  assert.match(bare.read('ios/Quillo.xcodeproj/project.pbxproj'), /PrivacyInfo.xcprivacy in Resources/);
  assert.match(bare.info, /ITSAppUsesNonExemptEncryption<\/key>\s*<false\/>/);
});

test('an Android release keeps all of its code', () => {
  assert.match(bare.read('android/gradle.properties'), /^android.enableMinifyInReleaseBuilds=false$/m);
});

// "full" gets 42 from BUILD_NUMBER, and "bare" has to fall back to 1.
test('the stores take each build under its own number, and iPads the one for the iPhone', () => {
  for (const [{ read, info }, number] of [
    [full, 42],
    [bare, 1],
  ]) {
    // The line break after the number, like the < in the next check, keeps 1 from matching 10 or
    // 12.
    assert.match(read('android/app/build.gradle'), new RegExp(`versionCode ${number}\\n`));
    assert.match(info, new RegExp(`CFBundleVersion</key>\\s*<string>${number}<`));
  }
  const project = bare.read('ios/Quillo.xcodeproj/project.pbxproj');
  // Family 1 is the iPhone, 2 the iPad. The setting is repeated for several build configurations,
  // and the Set reduces them to their distinct values, so a single '1,2' among them would fail.
  assert.deepEqual([...new Set(all(project, /TARGETED_DEVICE_FAMILY = "?([\d,]+)/g))], ['1']);
});

test('both have their icon, and start dark with the mark', () => {
  assert.ok(bare.has(`${android}/res/mipmap-xxxhdpi/ic_launcher_foreground.webp`));
  assert.ok(bare.has('ios/Quillo/Images.xcassets/AppIcon.appiconset/App-Icon-1024x1024@1x.png'));
  assert.match(bare.read(`${android}/res/values/colors.xml`), /"splashscreen_background">#051B2C/);
  assert.match(bare.read(`${android}/res/values/styles.xml`), /AnimatedIcon">@drawable\/splashscreen_logo/);
  assert.match(bare.read('ios/Quillo/SplashScreen.storyboard'), /image="SplashScreenLogo"/);
  const background = bare.read('ios/Quillo/Images.xcassets/SplashScreenBackground.colorset/Contents.json');
  const { red, green, blue } = JSON.parse(background).colors[0].color.components;
  // iOS stores each colour as a share of 1: 27 / 255 is about 0.106, and times 255 it rounds to
  // 27, or 0x1b. Together they are the #051B2C that Android has.
  assert.deepEqual(
    [red, green, blue].map(share => Math.round(share * 255)),
    [0x05, 0x1b, 0x2c],
  );
});

test('both open every scheme that the app follows', () => {
  // The closing quote must follow the slashes at once, so only bare prefixes count, and no full
  // addresses.
  const schemes = all(readFileSync('src/navigation/linking.ts', 'utf8'), /'([\w.]+):\/\/'/g);
  // Web links are left out by (?!https). Neither list is sorted, so the manifest must name the
  // schemes in the order of linking.ts.
  assert.deepEqual(all(bare.manifest, /android:scheme="(?!https)(.+?)"/g), schemes);
  for (const scheme of schemes) assert.ok(bare.info.includes(`<string>${scheme}</string>`), scheme);
});

test("pushes can arrive, with the app's icon and on its channel", () => {
  // The channel's name is taken from the source of the app, so the manifest can't drift away from
  // it unnoticed. This relies on the constant being written on one line in single quotes.
  const [channel] = all(readFileSync('src/platform/push/index.ts', 'utf8'), /const channel = '(.+?)'/g);
  assert.ok(full.manifest.includes(`default_notification_channel_id" android:value="${channel}"`));
  assert.match(full.manifest, /messaging.default_notification_icon" android:resource="@drawable\/notif/);
  assert.ok(full.has(`${android}/res/drawable-xxxhdpi/notification_icon.png`));
  assert.ok(full.has('android/app/google-services.json'));
  assert.match(full.read('android/app/build.gradle'), /com.google.gms.google-services/);
  assert.match(full.read('ios/Quillo/Quillo.entitlements'), /aps-environment/);
});

test('an iPhone keeps no answers on its disk', () => {
  // Only white space may stand between the opening brace and this statement: it has to come first,
  // before anything in that method could make a request.
  assert.match(bare.read('ios/Quillo/AppDelegate.swift'), /-> Bool \{\s*URLCache.shared.diskCapacity = 0\n/);
});

test('Android tells where the keyboard begins, and backs up no session', () => {
  assert.match(bare.manifest, /windowSoftInputMode="adjustResize"/);
  assert.match(bare.manifest, /allowBackup="false"/);
});

test('the app knows whether its maps have a key', () => {
  assert.match(full.manifest, /geo.API_KEY" android:value="the-maps-key"/);
  assert.match(full.read('ios/Quillo/AppDelegate.swift'), /provideAPIKey\("the-maps-key"\)/);
  // Read from the public config, the one that the app sees, in both projects: it has to tell a
  // build with a key from one without.
  assert.deepEqual([full.config.extra.hasMapsKey, bare.config.extra.hasMapsKey], [true, false]);
});

test('updates come from the address that is set, signed, and without one not at all', () => {
  for (const text of [full.manifest, full.read('ios/Quillo/Supporting/Expo.plist')]) {
    assert.ok(text.includes(settings.UPDATES_URL));
    // This is the text inside the certificate's file, so a config that passed on only its path
    // would fail here.
    assert.match(text, /the-certificate/);
    assert.match(text, /RUNTIME_VERSION|RuntimeVersion/);
  }
  assert.match(full.manifest, /updates.ENABLED" android:value="true"/);
  // Without an address, updates must be switched off outright.
  assert.match(bare.manifest, /updates.ENABLED" android:value="false"/);
});
