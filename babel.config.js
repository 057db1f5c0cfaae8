// Metro does not shake trees: a plain import from the icon package would bring all its 1500 icons into the bundle.
// Each icon is taken from its own file instead.
const importIconsOneByOne = ({ types }) => ({
  visitor: {
    ImportDeclaration(path) {
      const { source, specifiers } = path.node;
      if (source.value !== 'phosphor-react-native' || !specifiers.every(types.isImportSpecifier)) {
        return;
      }
      const importIcon = (specifier) => {
        const file = specifier.imported.name.replace(/Icon$/, '');
        return types.importDeclaration([specifier], types.stringLiteral(`phosphor-react-native/src/icons/${file}`));
      };
      path.replaceWithMultiple(specifiers.map(importIcon));
    },
  },
});

module.exports = (api) => {
  api.cache(true);
  return { presets: ['babel-preset-expo'], plugins: [importIconsOneByOne] };
};
