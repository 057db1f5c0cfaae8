export const notDef = (value: unknown): value is null | undefined => value === null || value === undefined;
export const isDef = <T>(value: T): value is NonNullable<T> => !notDef(value);
export const nonEmptyArr = (value: unknown): boolean => Array.isArray(value) && value.length > 0;
export const isEmptyArray = (value: unknown): boolean => !nonEmptyArr(value);

export const uniqueStringArray = (texts: string[]): string[] => [...new Set(texts)];

/** Merges into the target list: an item with a known key gets the addition's fields, others are appended. */
export function listMerge<T extends object>(key: keyof T | (keyof T)[], target: T[], additions: T[]): T[] {
  const fields = Array.isArray(key) ? key : [key];
  const keyOf = (item: T) => fields.map((field) => String(item[field])).join('_');
  const known = new Map(target.map((item) => [keyOf(item), item]));
  for (const addition of additions) {
    const item = known.get(keyOf(addition));
    if (item) {
      Object.assign(item, addition);
    } else {
      target.push(addition);
    }
  }
  return target;
}

/** Shuffles the list in place, every order equally likely. */
export function shuffleArray<T>(list: T[]): T[] {
  for (let index = list.length - 1; index > 0; index--) {
    const partner = Math.floor(Math.random() * (index + 1));
    [list[index], list[partner]] = [list[partner] as T, list[index] as T];
  }
  return list;
}
