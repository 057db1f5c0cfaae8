/** The scripts that have run, by name. Each adds itself; the build names it so. */
declare global {
  var engineScripts: Record<string, unknown> | undefined;
}

const loading = new Map<string, Promise<unknown>>();

function addScript(name: string): Promise<unknown> {
  return new Promise((resolve, reject) => {
    const script = document.createElement('script');
    script.src = `${name}.js`;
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
