/**
 * Bundles the empty app with the packages installed two folders up, which Metro both watches and
 * searches there.
 */
const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
const house = path.join(__dirname, '../..');
config.watchFolders = [path.join(house, 'node_modules')];
config.resolver.nodeModulesPaths = [path.join(house, 'node_modules')];

module.exports = config;
