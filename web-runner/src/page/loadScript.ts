/** The scripts that have run, by name. Each adds itself; the build names it so. */
declare global {
  var engineScripts: Record<string, unknown> | undefined;
  /** Each script has its own copy of this file. Without a common map they would load the same script twice. */
  var engineLoads: Map<string, Promise<unknown>> | undefined;
  /** Of the site's scripts, by name. The build puts them into the main one. */
  var engineDigests: Record<string, string>;
}

const loading = (globalThis.engineLoads ??= new Map<string, Promise<unknown>>());

function addScript(name: string): Promise<unknown> {
  return new Promise((resolve, reject) => {
    const script = document.createElement('script');
    const digest = engineDigests[name]!;
    // With the digest in its address, a script of an earlier version never comes out of the cache.
    script.src = `${name}.js?${encodeURIComponent(digest)}`;
    // The app's server may have been stopped since the page was loaded, and another app may answer on its port.
    // Pages from a file cannot check a script, and need not.
    if (location.protocol !== 'file:') script.integrity = digest;
    script.onload = () => resolve(globalThis.engineScripts?.[name]);
    script.onerror = () => {
      loading.delete(name); // so that the next use tries again
      reject(new Error('A part of the wallet could not be loaded'));
    };
    document.head.append(script);
  });
}

/** What a script of the site exports. It is loaded once. The build calls this where the code says `import()`. */
export function loadScript(name: string): Promise<unknown> {
  const script = loading.get(name) ?? addScript(name);
  loading.set(name, script);
  return script;
}
