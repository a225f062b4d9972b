// What app.json leaves to the settings of a build. The README lists them.
const mapsKey = process.env.GOOGLE_MAPS_KEY;
const certificate = process.env.UPDATES_CERTIFICATE;

module.exports = ({ config }) => ({
  ...config,
  android: { ...config.android, googleServicesFile: process.env.GOOGLE_SERVICES_FILE || undefined },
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
  ],
});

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
