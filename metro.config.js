const { getDefaultConfig } = require('expo/metro-config');

const { resolveNamed } = require('./scripts/straightImports.js');

const config = getDefaultConfig(__dirname);
config.resolver.resolveRequest = resolveNamed;

module.exports = config;
