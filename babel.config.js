const { nameImports } = require('./scripts/straightImports.js');

module.exports = api => {
  const isCutIntoFiles = api.caller(caller => caller?.platform === 'web' && caller.isDev === false);
  return { presets: ['babel-preset-expo'], plugins: isCutIntoFiles ? [nameImports] : [] };
};
