/** Whether what the user typed begins like a web or secure socket address; the rest is not looked at. */
export const beginsLikeUrl = (text: string): boolean => /^(http|https|wss):/.test(text);
