/** A copy that shares nothing with the value; only what JSON can hold survives. */
export const simpleDeepClone = <T>(value: T): T => JSON.parse(JSON.stringify(value)) as T;
