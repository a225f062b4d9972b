// The lint rule that keeps the layers apart: code may use what stands below it in this list, types may come from anywhere.
const path = require('node:path');

/**
 * The order is the rule: a lower index stands higher, so 'features' (2) may use 'ui' (8), but not
 * the other way round.
 */
const layers = ['app', 'navigation', 'features', 'shell', 'services', 'store', 'platform', 'rules', 'ui'];
const src = path.join(__dirname, '../src');

/**
 * For src/features/clubs/index this gives ['features', 'clubs', 'index'].
 */
const rooms = file => path.relative(src, file).split(path.sep);

function fault(from, to) {
  const [layer, feature] = rooms(from);
  const [usedLayer, usedFeature, ...inside] = rooms(to);
  // Paths outside src begin with '..', and so belong to no layer and are passed over.
  if (!layers.includes(layer) || !layers.includes(usedLayer)) return undefined;
  if (layers.indexOf(usedLayer) < layers.indexOf(layer))
    return `${layer} may not use ${usedLayer}: it stands above.`;
  // Both '../clubs' and '../clubs/index' are the door; '../clubs/Card' leaves 'Card' inside and is
  // not.
  const isDoor = inside.length === 0 || inside[0] === 'index';
  if (layer === 'features' && usedLayer === 'features' && feature !== usedFeature && !isDoor) {
    return `${feature} may use ${usedFeature} only through its index.ts.`;
  }
  return undefined;
}

const layersRule = {
  create(context) {
    const check = (node, kind) => {
      // An export without a source has nothing to check, and a package's name doesn't begin with a
      // dot. A computed import() path has no literal value, so it is passed over too.
      if (!node.source || kind === 'type' || !String(node.source.value).startsWith('.')) return;
      // The length is asked first because every() is true for an empty list: `import './x'` has no
      // specifiers and must still be checked.
      if (node.specifiers?.length && node.specifiers.every(({ importKind }) => importKind === 'type')) return;
      const message = fault(
        context.filename,
        path.resolve(path.dirname(context.filename), node.source.value),
      );
      if (message) context.report({ node, message });
    };
    return {
      ImportDeclaration: node => check(node, node.importKind),
      ImportExpression: node => check(node),
      ExportNamedDeclaration: node => check(node, node.exportKind),
      ExportAllDeclaration: node => check(node, node.exportKind),
    };
  },
};

module.exports = { rules: { layers: layersRule } };
