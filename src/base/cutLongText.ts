/** Characters: a runtime upgrade has millions of them, and drawn whole it would block the app for seconds. */
const DRAWN_LENGTH = 20_000;

export const cutLongText = (text: string): string =>
  text.length > DRAWN_LENGTH ? `${text.slice(0, DRAWN_LENGTH)}…` : text;
