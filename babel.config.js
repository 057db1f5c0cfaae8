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

// Jest runs the code as scripts, which cannot load modules with `import()`.
const importByRequire = ({ template }) => {
  const load = template.expression('Promise.resolve().then(() => require(SOURCE))');
  return {
    visitor: {
      CallExpression(path) {
        if (path.get('callee').isImport()) path.replaceWith(load({ SOURCE: path.node.arguments[0] }));
      },
    },
  };
};

// The browser runs animations as plain functions. The texts of these functions, which phones hand to their animation
// thread, would be a third of its scripts.
const animations = ['react-native-worklets/plugin', { omitNativeOnlyData: true }];

module.exports = (api) => {
  const isBrowser = api.caller((caller) => caller?.platform === 'web');
  return {
    presets: [['babel-preset-expo', { web: { worklets: false, reanimated: false } }]],
    plugins: isBrowser ? [importIconsOneByOne, animations] : [importIconsOneByOne],
    env: { test: { plugins: [importByRequire] } },
  };
};
