// The layers of the app, lowest first: a folder imports only from folders that come before it.
const layers = [
  'src/platform',
  'src/base',
  'src/chain-registry',
  'src/theme',
  'src/i18n',
  'src/assets',
  'src/core',
  'src/components',
  'src/services',
  'src/earning',
  'src/screens',
  'src/shell',
];

const inside = (folder) => `^${folder}/`;
const layerRules = layers.slice(0, -1).map((layer, index) => ({
  name: `layer-${layer.replace('src/', '')}`,
  comment: `${layer} may not import from a layer above it`,
  severity: 'error',
  from: { path: inside(layer) },
  to: {
    path: layers
      .slice(index + 1)
      .map(inside)
      .join('|'),
  },
}));

module.exports = {
  forbidden: [
    ...layerRules,
    { name: 'no-circle', severity: 'error', from: {}, to: { circular: true } },
    {
      name: 'shell-is-topmost',
      comment: 'only the entry mounts the shell',
      severity: 'error',
      from: { pathNot: '^src/shell/|^index(\\.web)?\\.ts|^dev/' },
      to: { path: '^src/shell/' },
    },
    {
      name: 'engine-apart',
      comment:
        'the engine shares the base, the chain registry, the rules of earning and the contract with the app, nothing else',
      severity: 'error',
      from: { path: '^web-runner/' },
      to: {
        path: '^src/',
        pathNot: '^src/(base|chain-registry|earning/rules)/|^src/core/messages/(contract|records/)',
      },
    },
    {
      name: 'earning-rules-apart',
      comment: 'what the engine shares must not bring the rest of the app along',
      severity: 'error',
      from: { path: '^src/earning/rules/' },
      to: { path: '^src/', pathNot: '^src/(base|chain-registry|earning/rules)/|^src/core/messages/records/' },
    },
    {
      name: 'app-apart',
      comment: 'the app knows the engine by its messages only',
      severity: 'error',
      from: { path: '^src/' },
      to: { path: '^(web-runner|dev|journeys|phone|scripts)/' },
    },
    {
      name: 'screens-apart',
      comment: 'one capability does not reach into another',
      severity: 'error',
      from: { path: '^src/screens/([^/]+)/' },
      to: { path: '^src/screens/', pathNot: '^src/screens/$1/' },
    },
  ],
  options: {
    tsConfig: { fileName: 'tsconfig.json' },
    tsPreCompilationDeps: true,
    doNotFollow: { path: 'node_modules' },
    enhancedResolveOptions: {
      exportsFields: ['exports'],
      conditionNames: ['react-native', 'import', 'require', 'default'],
    },
  },
};
