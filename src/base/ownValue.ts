/** The value that a map holds itself: "constructor" and the like, asked for by outside text, find nothing. */
export const ownValue = <T>(map: Readonly<Record<string, T>> | undefined, key: string): T | undefined =>
  map && Object.hasOwn(map, key) ? map[key] : undefined;
