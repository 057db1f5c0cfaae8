import { realCalls } from '../testing/realCalls';
import { readDescription, toWebAddress } from './description';
import { substrateNftCall } from './substrateNftCall';

const ADA = '5GrwvaEF5zXb26Fz9rcQpDWS57CtERHpNehXCPcNoHGKutQY';
const ADA_ON_POLKADOT = '15oF4uVJwmo4TdGW7VfQxNLavjCXviqxT9S1MgbjMNHr6Sp5';

test('each chain moves pieces in its own way, and no half-read number moves another piece', () => {
  const read = (chain: string, params: Parameters<typeof substrateNftCall>[1]) => {
    const call = substrateNftCall(chain, params, ADA)?.(realCalls.statemint).toHuman() as
      | { section: string; method: string; args: unknown }
      | undefined;
    return call && `${call.section}.${call.method} ${JSON.stringify(call.args)}`;
  };
  const piece = { collectionId: 7, itemId: 42, networkKey: 'statemint' };
  const given = `{"collection":"7","item":"42","dest":{"Id":"${ADA_ON_POLKADOT}"}}`;
  expect(read('statemint', { ...piece, assetHubType: 'nfts' })).toBe(`nfts.transfer ${given}`);
  expect(read('statemint', { ...piece, assetHubType: 'uniques' })).toBe(`uniques.transfer ${given}`);
  expect(read('statemint', { ...piece, itemId: null as unknown as number })).toBeUndefined();
  expect(read('polkadot', piece)).toBeUndefined();
  expect(read('statemint', {})).toBeUndefined();
  expect(read('kusama', { remark: 'RMRK::SEND::2.0.0::9-A::', networkKey: 'kusama' })).toContain(
    `system.remark {"remark":"RMRK::SEND::2.0.0::9-A::${ADA}"}`,
  );
});

test('of what a collection tells only texts and addresses of the web are taken', () => {
  expect(readDescription({ name: 'One', image: 'ipfs://ipfs/Qm1/1.png' })).toEqual({
    name: 'One',
    image: expect.stringMatching(/^https:.*\/ipfs\/Qm1\/1\.png$/),
  });
  expect(readDescription({ name: { toString: 1 }, image: 5 })).toEqual({});
  expect(readDescription(null)).toEqual({});
  expect(['javascript:alert(1)', 'file:///etc/passwd', '/own/page'].map(toWebAddress)).toEqual(['', '', '']);
});
