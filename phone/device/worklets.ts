/** There is no thread for animations: they end at once. */
const silent = (known: Record<string, unknown>) =>
  new Proxy(known, {
    get: (target, name) =>
      typeof name === 'symbol' || name === 'then' || name in target ? target[name as string] : () => ({}),
  });

export const worklets = {
  __workletsModuleProxy: silent({ getStaticFeatureFlag: () => false, isRuntimeAlive: () => true }),
  __reanimatedModuleProxy: silent({ getStaticFeatureFlag: () => false, getSettledUpdates: () => [] }),
  _WORKLETS_VERSION_CPP: '0.13.3',
  _REANIMATED_VERSION_CPP: '4.7.1',
  _getAnimationTimestamp: () => 0,
};
