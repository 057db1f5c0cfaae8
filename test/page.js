// The little of a page that the browser twins in src/platform touch when they are loaded.
const storage = Object.create({
  getItem(key) {
    return Object.hasOwn(this, key) ? this[key] : null;
  },
  setItem(key, value) {
    this[key] = String(value);
  },
  removeItem(key) {
    delete this[key];
  },
  clear() {
    for (const key of Object.keys(this)) delete this[key];
  },
});
const page = {
  localStorage: storage,
  document: new EventTarget(),
  window: new EventTarget(),
  navigator: { onLine: true },
  location: new URL('http://localhost/'),
};
for (const [name, value] of Object.entries(page)) {
  Object.defineProperty(globalThis, name, { value, configurable: true, writable: true });
}
