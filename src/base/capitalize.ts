/** The text with its first character in upper case; any other value as it is. */
export function capitalize<Value>(value: Value): Value | string {
  return typeof value === 'string' ? value.charAt(0).toUpperCase() + value.slice(1) : value;
}
