// Metro cuts the web build along files: a card taken from a feature's index.ts would bring all else that is exported
// there, through home even into the start. So each such import goes straight to the file behind its name.
// It takes two steps, as what Babel makes of a file is cached, and must not depend on another file.
const { readFileSync } = require('node:fs');
const path = require('node:path');

const features = path.join(__dirname, '../src/features');

const featureAt = (file, source) => {
  const folder = path.resolve(path.dirname(file), source);
  return source.startsWith('.') && path.dirname(folder) === features ? folder : undefined;
};

// For Babel: `import { a, b } from '../clubs'` becomes one import from '../clubs#a' and one from '../clubs#b'.
const nameImports = ({ types }) => ({
  visitor: {
    Program: {
      exit({ node: program }, { filename }) {
        program.body = program.body.flatMap(node => {
          if (!types.isImportDeclaration(node) || !featureAt(filename, node.source.value)) return node;
          if (!node.specifiers.length || !node.specifiers.every(one => types.isImportSpecifier(one)))
            return node;
          return node.specifiers.map(one =>
            types.importDeclaration([one], types.stringLiteral(`${node.source.value}#${one.imported.name}`)),
          );
        });
      },
    },
  },
});

// For Metro: '../clubs#a' is the file that the index passes `a` on from, or else the index itself.
function resolveNamed(context, asked, platform) {
  const [source, name] = asked.split('#');
  const feature = name && featureAt(context.originModulePath, source);
  if (!feature) return context.resolveRequest(context, asked, platform);
  const index = readFileSync(path.join(feature, 'index.ts'), 'utf8');
  const [, , file = 'index'] =
    [...index.matchAll(/^export \{([^}]+)\} from '(\.[^']+)'/gm)].find(([, names]) =>
      names.split(',').some(one => one.trim() === name),
    ) ?? [];
  return context.resolveRequest(context, `${source}/${file}`, platform);
}

module.exports = { nameImports, resolveNamed };
