// The phone's maps need a key of the maps service.
const key = process.env.GOOGLE_MAPS_KEY;

module.exports = ({ config }) => ({
  ...config,
  plugins: [
    ...config.plugins,
    ['react-native-maps', { androidGoogleMapsApiKey: key, iosGoogleMapsApiKey: key }],
  ],
});
