const ignore = () => undefined;
type Value = string | number | boolean;

/** The fast store and whatever else is built on the "nitro" kind of native objects. */
export function createNitro() {
  const values = new Map<string, Value>();
  const readAs = (type: string) => (key: string) => {
    const value = values.get(key);
    return typeof value === type ? value : undefined;
  };
  const store = {
    set: (key: string, value: Value) => void values.set(key, value),
    getString: readAs('string'),
    getNumber: readAs('number'),
    getBoolean: readAs('boolean'),
    contains: (key: string) => values.has(key),
    remove: (key: string) => values.delete(key),
    getAllKeys: () => [...values.keys()],
    clearAll: () => values.clear(),
    checkContentChanged: ignore,
    trim: ignore,
    addOnValueChangedListener: () => ({ remove: ignore }),
  };
  const objects: Record<string, object> = {
    MMKVFactory: { defaultMMKVInstanceId: 'mmkv.default', initializeMMKV: ignore, createMMKV: () => store },
    MMKVPlatformContext: { getBaseDirectory: () => '/documents/mmkv' },
  };
  return {
    createHybridObject: (name: string) => objects[name] ?? {},
    hasHybridObject: (name: string) => name in objects,
    hasNativeState: () => true,
    updateMemorySize: ignore,
    buildType: 'release',
    version: '0.37.2',
  };
}
