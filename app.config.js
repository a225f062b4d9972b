const { withAppDelegate, withGradleProperties } = require('expo/config-plugins');

// What app.json leaves to the settings of a build. The README lists them.
const mapsKey = process.env.GOOGLE_MAPS_KEY;
const certificate = process.env.UPDATES_CERTIFICATE;
const build = process.env.BUILD_NUMBER;

module.exports = ({ config }) => ({
  ...config,
  ios: { ...config.ios, buildNumber: build || undefined, privacyManifests: privacy() },
  android: {
    ...config.android,
    versionCode: Number(build) || undefined,
    googleServicesFile: process.env.GOOGLE_SERVICES_FILE || undefined,
  },
  updates: {
    url: process.env.UPDATES_URL || undefined,
    ...(certificate && {
      codeSigningCertificate: certificate,
      codeSigningMetadata: { keyid: 'main', alg: 'rsa-v1_5-sha256' },
    }),
  },
  extra: { hasMapsKey: Boolean(mapsKey) },
  plugins: [
    ...config.plugins,
    ['react-native-maps', { androidGoogleMapsApiKey: mapsKey, iosGoogleMapsApiKey: mapsKey }],
    ['expo-font', fonts()],
    keepNoAnswers,
    shrinkNothing,
  ],
});

// An iPhone would keep the services' answers on its disk, in the clear. Pictures have a cache of their own.
function keepNoAnswers(config) {
  return withAppDelegate(config, ({ modResults, ...project }) => {
    const start = 'let delegate = ReactNativeDelegate()';
    const contents = modResults.contents.replace(start, `URLCache.shared.diskCapacity = 0\n    ${start}`);
    return { ...project, modResults: { ...modResults, contents } };
  });
}

// A release would lose the Java and Kotlin code that nothing seems to call. Until one has run on a phone, all of it stays.
function shrinkNothing(config) {
  return withGradleProperties(config, ({ modResults, ...project }) => {
    const shrinks = modResults.find(({ key }) => key === 'android.enableMinifyInReleaseBuilds');
    shrinks.value = 'false';
    return { ...project, modResults };
  });
}

// iOS knows a face by the name inside its file. Android is told the same name, or it would go by the file's.
function fonts() {
  const faces = Object.entries({ Light: 300, Regular: 400, Medium: 500, SemiBold: 600, Bold: 700 }).map(
    ([name, weight]) => ({
      fontFamily: `Outfit-${name}`,
      weight,
      path: `./node_modules/@expo-google-fonts/outfit/${weight}${name}/Outfit_${weight}${name}.ttf`,
    }),
  );
  return {
    ios: { fonts: faces.map(({ path }) => path) },
    android: { fonts: faces.map(({ fontFamily, ...face }) => ({ fontFamily, fontDefinitions: [face] })) },
  };
}

// What the app sends of its player, and what for, in Apple's words. None of it follows them into other companies' apps.
function privacy() {
  const app = ['AppFunctionality'];
  const events = ['Analytics', 'DeveloperAdvertising']; // platform/analytics
  const sent = {
    Name: [...app, ...events],
    EmailAddress: [...app, ...events],
    PhoneNumber: [...app, ...events],
    PhysicalAddress: app, // on invoices
    PreciseLocation: [...app, ...events],
    CoarseLocation: [...app, ...events],
    Contacts: app, // the numbers of those who are invited to a tournament
    EmailsOrTextMessages: app,
    PhotosorVideos: app,
    OtherUserContent: app,
    UserID: [...app, ...events],
    DeviceID: [...app, ...events],
    PurchaseHistory: [...app, ...events],
    ProductInteraction: events,
    OtherDiagnosticData: events, // the phone's model, system and network
    OtherDataTypes: [...app, ...events], // gender, date of birth, level
  };
  return {
    NSPrivacyTracking: false,
    NSPrivacyCollectedDataTypes: Object.entries(sent).map(([type, purposes]) => ({
      NSPrivacyCollectedDataType: `NSPrivacyCollectedDataType${type}`,
      NSPrivacyCollectedDataTypeLinked: true,
      NSPrivacyCollectedDataTypeTracking: false,
      NSPrivacyCollectedDataTypePurposes: purposes.map(
        purpose => `NSPrivacyCollectedDataTypePurpose${purpose}`,
      ),
    })),
  };
}
