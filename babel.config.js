const { nameImports } = require('./scripts/straightImports.js');

module.exports = api => {
  const isCutIntoFiles = api.caller(caller => caller?.platform === 'web' && caller.isDev === false);
  return {
    presets: ['babel-preset-expo'],
    plugins: isCutIntoFiles ? [nameImports] : [],
    overrides: [{ test: file => file?.endsWith('ReactNativeResponder.js'), plugins: [countFingers] }],
  };
};

// An iPhone tells of two fingers at once, and React Native counts that as one (react/react 37571). From then on it takes
// one for being down that isn't, and gives the first press after typing to the field.
const countFingers = ({ template }) => ({
  visitor: {
    AssignmentExpression({ node }) {
      if (node.left.name !== 'trackedTouchCount') return;
      node.operator = '=';
      node.right = template.expression.ast('nativeEvent.touches.length');
    },
  },
});
