// The little of a page that the browser twins in src/platform touch when they are loaded.
require('./storage');

const page = {
  document: new EventTarget(),
  window: new EventTarget(),
  navigator: { onLine: true },
  location: new URL('http://localhost/'),
};
for (const [name, value] of Object.entries(page)) {
  Object.defineProperty(globalThis, name, { value, configurable: true, writable: true });
}
