export const isEmptyObject = (object: object): boolean => Object.keys(object).length === 0;
