/** "0x" and an even number of hex digits is bytes, any other text is text: where a message is signed and where it is shown. */
export const isHexBytes = (text: string): boolean => text.length % 2 === 0 && /^0x[\dA-Fa-f]*$/.test(text);
