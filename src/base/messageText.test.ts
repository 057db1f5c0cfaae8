import { readMessage } from './messageText';

test.each([
  ['a text', 'Log in', 'Log in'],
  ['the bytes of several lines', '0x4869210ac3a9', 'Hi!\né'],
  ['wrapped bytes', '<Bytes>Log in</Bytes>', 'Log in'],
  ['bytes that are no text', '0xff00', '0xff00'],
  ['half a byte', '0x123', '0x123'],
  ['no bytes', '0x', '0x'],
  ['a text that turns the direction of reading', 'a\u202eb', '0x61e280ae62'],
  ['a text with a bell', '0x07', '0x07'],
])('%s', (_, message, expected) => {
  expect(readMessage(message)).toBe(expected);
});
