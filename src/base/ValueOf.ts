/** The union of an object's values: the type of a constant object that serves as an enumeration. */
export type ValueOf<T> = T[keyof T];
