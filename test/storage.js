// The page's storage, for the browser twins in src/platform.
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
Object.defineProperty(globalThis, 'localStorage', { value: storage, configurable: true });
