/*
 * Checks that Bitcoin addresses are accepted by checksum and not just by shape, using segwit and
 * base58 samples of the main and test networks.
 */
import { isRecipientAddress } from './isRecipientAddress';
import { isValidBitcoinAddress } from './isValidBitcoinAddress';

const addresses = [
  'bc1qastv08hckgumjt6r0lxun2wzh9qwkjhcgcuzfv',
  'bc1qrp33g0q5c5txsp9arysrx4k6zdkfs4nce4xj0gdcccefvpysxf3qccfmv3',
  'bc1p4pr3m3d6q6w4gpdvdfcul93ma4z6w77m65caarhk283s94ve6vuqjgdac9',
  'tb1qw508d6qejxtdg4y5r3zarvary0c5xw7kxpjzsx',
  '39sr5B8UAdxeoXbnpdw4frfxXwWwEChwzp',
  '1NXKm3DCXXnPpDakorNsNSdMygcMiqVq3L',
  'mipcBbFg9gMiCh81Kj8tqqdgoZub1ZJRfn',
];

test.each(addresses)('%s is an address, and none with any one character changed', (address) => {
  expect(isValidBitcoinAddress(address)).toBe(true);
  // Each position in turn becomes "q", or "p" where it already is "q", so every variant differs
  // from the address in exactly one character.
  const mistyped = Array.from(address, (letter, index) => {
    const other = letter === 'q' ? 'p' : 'q';
    return address.slice(0, index) + other + address.slice(index + 1);
  });
  // Uses the wider recipient check, so a typo must not pass as an SS58 or EVM address either.
  expect(mistyped.filter(isRecipientAddress)).toEqual([]);
});

test.each([
  // Version 1 with the checksum of version 0, and the other way round.
  ['bc1p0xlxvlhemja6c4dqv22uapctqupfhlxm9h8z3k2e72q4k9hcz7vqh2y7hd'],
  ['bc1q0xlxvlhemja6c4dqv22uapctqupfhlxm9h8z3k2e72q4k9hcz7vq24jc47'],
  ['15oF4uVJwmo4TdGW7VfQxNLavjCXviqxT9S1MgbjMNHr6Sp5'],
  ['bc1'],
  [''],
])('%j is no Bitcoin address', (text) => {
  expect(isValidBitcoinAddress(text)).toBe(false);
});
