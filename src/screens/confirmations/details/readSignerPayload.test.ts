/*
 * Compares the lifetimes of readSignerPayload with those that the Polkadot library works out, and
 * checks that big numbers stay exact.
 */
import { GenericExtrinsicEra, TypeRegistry } from '@polkadot/types';
import type { SignerPayloadJSON } from '@/core/messages/records/confirmations';
import { readSignerPayload } from './readSignerPayload';

const read = (fields: Partial<SignerPayloadJSON>) =>
  readSignerPayload({ era: '0x00', blockNumber: '0x0', nonce: '0x0', tip: '0x0', ...fields } as SignerPayloadJSON);

test('the blocks are those of the chain', () => {
  const registry = new TypeRegistry();
  // Periods from 4 to 65536 blocks. Above 4096 the phase is stored in coarser steps, which the
  // code under test has to undo.
  for (let power = 2; power <= 16; power++) {
    for (const current of [0, 5, 4095, 12_345_678]) {
      const hex = new GenericExtrinsicEra(registry, { current, period: 2 ** power }).toHex();
      // Read back from the hex, as encoding can round the phase.
      const era = new GenericExtrinsicEra(registry, hex);
      const later = current + 3;
      const { lifetime } = read({ era: hex, blockNumber: `0x${later.toString(16)}` });
      expect(lifetime).toEqual({ from: era.asMortalEra.birth(later), to: era.asMortalEra.death(later) });
    }
  }
  expect(read({ era: '0x00' }).lifetime).toBeNull();
});

test('numbers keep all their digits', () => {
  // The tip is 2^64 - 1, more than a Number holds exactly.
  expect(read({ tip: '0x0000000000000000ffffffffffffffff', nonce: '0x0000000f' })).toMatchObject({
    tip: '18446744073709551615',
    nonce: '15',
  });
});
