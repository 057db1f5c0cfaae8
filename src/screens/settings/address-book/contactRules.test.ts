/*
 * Pins the message, or its absence, that each contact rule gives for typical and borderline input.
 */
import { checkContactAddress, checkContactName } from './contactRules';

/**
 * The case that names this address passes only if it counts as the same account as the differently
 * written one below.
 */
const bob = '5FHneW46xGXgs5mUiveU4sbTyGBzmstUspZC92UhjJM694ty';
const bobOnPolkadot = '14E5nqKAp3oAJcmzgZhUD2RcptBeUBScxKHgJKU4HPNcKVf3';
/**
 * The trailing space shows that stored names are trimmed too, and the second entry has no name at
 * all.
 */
const contacts = [{ address: bobOnPolkadot, name: 'Bob ' }, { address: '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266' }];

// "bob" is accepted beside "Bob" because the comparison is case-sensitive.
test.each([
  ['   ', undefined, 'Contact name is required.'],
  [' Bob ', undefined, 'Contact name must be unique.'],
  ['bob', undefined, undefined],
  ['Bob', bob, undefined],
])('the name "%s" for %s', (name, address, trouble) => {
  expect(checkContactName(name, contacts, address)).toBe(trouble);
});

test.each([
  ['', 'Contact address is required.'],
  ['abc', 'Invalid contact address.'],
  ['0x12', 'Invalid contact address.'],
  [`0x${'7c'.repeat(32)}`, 'Invalid contact address.'],
  ['0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266', undefined],
  ['2N1S48v4Vn6U11KELVmYwHofDkHj71zrUHz', undefined],
  [bob, undefined],
])('the address "%s"', (address, trouble) => {
  expect(checkContactAddress(address)).toBe(trouble);
});
