/** "0x" and an even number of hex digits counts as bytes, anything else as text: to sign and to show a message. */
export const isHexBytes = (text: string): boolean => text.length % 2 === 0 && /^0x[\dA-Fa-f]*$/.test(text);
