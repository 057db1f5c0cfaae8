import type { ApiPromise } from '@polkadot/api';
import type { NftTransferParams } from '@/core/messages/records/nfts';
import { createContractNode, encode, question } from '../testing/contractNode';
import { realCalls } from '../testing/realCalls';
import { limitPictures, readDescription, toWebAddress } from './description';
import { substrateNftCall } from './substrateNftCall';

const ADA = '5GrwvaEF5zXb26Fz9rcQpDWS57CtERHpNehXCPcNoHGKutQY';
/** All zeros, which could as well belong to the number before them. */
const NOBODY = '5C4hrfjw9DjXZTzV3MwzrrAr9P1MJhSrvWGWqi1eSuyUpnhM';
const ADA_ON_POLKADOT = '15oF4uVJwmo4TdGW7VfQxNLavjCXviqxT9S1MgbjMNHr6Sp5';

const COLLECTION = '5FfRtDtpS3Vcr7BTChjPiQNrcAKu3VLv4E1NGF6ng6j3ZopJ';
const transferOf = (id: object) =>
  question(
    '0x3128d61b',
    encode('AccountId', ADA),
    encode('{"_enum":{"U8":"u8","U16":"u16"}}', id),
    encode('Bytes', ''),
  );

/** A collection that lets only piece 5 go. */
const node = createContractNode({ [COLLECTION]: { [transferOf({ U8: 5 })]: encode('Result<(), u8>', { Ok: [] }) } });

async function read(
  chain: string,
  params: NftTransferParams,
  calls = realCalls.statemint,
  to = ADA,
): Promise<string | undefined> {
  const make = substrateNftCall(chain, params, to);
  const call = (await make?.(calls as ApiPromise, { address: ADA, rpc: node }))?.toHuman() as
    | { section: string; method: string; args: unknown }
    | undefined;
  return call && `${call.section}.${call.method} ${JSON.stringify(call.args)}`;
}

test('each chain moves pieces in its own way, and no half-read number moves another piece', async () => {
  const piece = { collectionId: 7, itemId: 42, networkKey: 'statemint' };
  const given = `{"collection":"7","item":"42","dest":{"Id":"${ADA_ON_POLKADOT}"}}`;
  expect(await read('statemint', { ...piece, assetHubType: 'nfts' })).toBe(`nfts.transfer ${given}`);
  expect(await read('statemint', { ...piece, assetHubType: 'uniques' })).toBe(`uniques.transfer ${given}`);
  expect(await read('statemint', piece, undefined, NOBODY)).toContain('nfts.transfer');
  expect(await read('statemint', { ...piece, itemId: null as unknown as number })).toBeUndefined();
  expect(await read('polkadot', piece)).toBeUndefined();
  expect(await read('statemint', {})).toBeUndefined();
  expect(await read('kusama', { remark: 'RMRK::SEND::2.0.0::9-A::', networkKey: 'kusama' })).toContain(
    `system.remark {"remark":"RMRK::SEND::2.0.0::9-A::${ADA}"}`,
  );
});

test('a contract is asked first, and gets the work that it needs', async () => {
  const piece = (onChainOption: object) =>
    read(
      'aleph',
      { contractAddress: COLLECTION, isPsp34: true, networkKey: 'aleph', onChainOption },
      realCalls.contracts,
    );
  const call = await piece({ U8: 5 });
  expect(call).toContain('contracts.call');
  expect(call).toContain('"gas_limit":{"refTime":"7","proofSize":"70,000"}');
  expect(call).toContain(transferOf({ U8: 5 }));
  await expect(piece({ U8: 6 })).rejects.toThrow('refuses');
});

test('only texts and web addresses are taken from what a collection says', () => {
  expect(readDescription({ name: 'One', image: 'ipfs://ipfs/Qm1/1.png' })).toEqual({
    name: 'One',
    image: expect.stringMatching(/^https:.*\/ipfs\/Qm1\/1\.png$/),
  });
  expect(readDescription({ name: { toString: 1 }, image: 5 })).toEqual({});
  expect(readDescription(null)).toEqual({});
  expect(['javascript:alert(1)', 'file:///etc/passwd', '/own/page'].map(toWebAddress)).toEqual(['', '', '']);
});

test('long pictures leave room for the short ones behind them', () => {
  const pieces = [...Array<string>(200).fill(`data:${'x'.repeat(100_000)}`), 'https://pictures.example/1.png'];
  const shown = limitPictures(pieces.map((image, id) => ({ id, image })));
  expect(JSON.stringify(shown).length).toBeLessThan(3_100_000);
  expect([shown.length, shown[0]?.image, shown.at(-1)?.image]).toEqual([201, pieces[0], pieces.at(-1)]);
});
