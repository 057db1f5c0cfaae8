import type { ApiPromise } from '@polkadot/api';
import { loadLiveRegistry } from '@/chain-registry/liveRegistry';
import type { ChainAsset } from '@/chain-registry/types';
import { realCalls } from '../testing/realCalls';
import { readArrivalFee } from './arrivalFee';
import { writeCrossChainTransfer } from './crossChain';
import { tokenFrom } from './locations';
import { writeTransfer } from './substrateTransfers';

const { chainInfoMap, assetRegistry } = loadLiveRegistry();
const ADA = '5GrwvaEF5zXb26Fz9rcQpDWS57CtERHpNehXCPcNoHGKutQY';

const hub = { parents: '1', interior: { X1: [{ Parachain: '1,000' }] } };
const here = { parents: '0', interior: 'Here' };
const above = { parents: '1', interior: 'Here' };
const account = {
  AccountId32: { network: null, id: '0xd43593c715fdd31c61141abd04a99fd6822c8558854ccde39a5684e7a56da27d' },
};

test.each([
  ['polkadot-NATIVE-DOT', 'statemint-NATIVE-DOT', { ...hub, parents: '0' }, here],
  ['statemint-NATIVE-DOT', 'polkadot-NATIVE-DOT', above, above],
  [
    'statemint-LOCAL-USDt',
    'hydradx_main-LOCAL-USDT',
    { parents: '1', interior: { X1: [{ Parachain: '2,034' }] } },
    { parents: '0', interior: { X2: [{ PalletInstance: '50' }, { GeneralIndex: '1,984' }] } },
  ],
])('%s goes to %s as today’s chains write it', (from, to, dest, id) => {
  const [asset, destAsset] = [assetRegistry[from]!, assetRegistry[to]!];
  const [chain, destChain] = [chainInfoMap[asset.originChain]!, chainInfoMap[destAsset.originChain]!];
  const call = writeCrossChainTransfer(
    realCalls[chain.slug as keyof typeof realCalls],
    { asset, destAsset, chain, destChain },
    ADA,
    25n,
  );
  expect(call.toHuman()).toMatchObject({
    method: 'transferAssets',
    args: {
      dest: { V5: dest },
      beneficiary: { V5: { parents: '0', interior: { X1: [account] } } },
      assets: { V5: [{ id, fun: { Fungible: '25' } }] },
    },
  });
});

test('a token of another network is sent by its location there', () => {
  const key = `0x${'ab'.repeat(20)}`;
  const X2 = [{ GlobalConsensus: { Ethereum: { chainId: 1 } } }, { AccountKey20: { network: null, key } }];
  const metadata = { isBridged: true, multilocation: { parents: 2, interior: { X2 } } };
  const call = writeTransfer(realCalls.statemint as ApiPromise, { metadata } as unknown as ChainAsset, ADA, 25n);
  expect(call.toHuman()).toMatchObject({
    section: 'foreignAssets',
    method: 'transferKeepAlive',
    args: { amount: '25' },
  });
});

test('a token is found by its home, wherever it is', () => {
  const find = (from: string, to: string) => {
    const [asset, destAsset] = [assetRegistry[from]!, assetRegistry[to]!];
    return tokenFrom({
      asset,
      destAsset,
      chain: chainInfoMap[asset.originChain]!,
      destChain: chainInfoMap[destAsset.originChain]!,
    });
  };
  const dollars = [{ Parachain: 1000 }, { PalletInstance: 50 }, { GeneralIndex: '1984' }];
  expect(find('hydradx_main-LOCAL-USDT', 'statemint-LOCAL-USDt')).toEqual({ parents: 1, way: dollars });
  expect(find('astar-LOCAL-USDT', 'statemint-LOCAL-USDt')).toEqual({
    parents: 1,
    way: [{ Parachain: 1000 }, { PalletInstance: 50 }, { GeneralIndex: 1984 }],
  });
  expect(find('manta_network-LOCAL-DOT', 'polkadot-NATIVE-DOT')).toEqual({ parents: 1, way: [] });
  expect(find('manta_network-LOCAL-DOT', 'moonbeam-LOCAL-xcDOT')).toBeNull();
});

test('the other chain is asked what it takes for the arrival, in a form that it can read', async () => {
  const { registry } = realCalls.statemint;
  const [asset, destAsset] = [assetRegistry['polkadot-NATIVE-DOT']!, assetRegistry['statemint-NATIVE-DOT']!];
  const route = { asset, destAsset, chain: chainInfoMap['polkadot']!, destChain: chainInfoMap['statemint']! };
  const weight = '2a5d4e3c04'; // two compact numbers
  const answers: Record<string, string> = {
    XcmPaymentApi_query_xcm_weight: `0x00${weight}`,
    XcmPaymentApi_query_weight_to_asset_fee: `0x00e803${'00'.repeat(14)}`,
  };
  const asked: string[] = [];
  const node = {
    async send<Answer>(_method: string, [question, data]: unknown[]) {
      asked.push(data as string);
      return answers[question as string] as Answer;
    },
  };
  expect(await readArrivalFee(registry, node, route, ADA, 25n)).toBe(1000n);
  const [message = '', price = ''] = asked;
  const parcel = { id: above, fun: { Fungible: '25' } };
  expect(registry.createType('XcmVersionedXcm', message).toHuman()).toMatchObject({
    V4: [
      { WithdrawAsset: [parcel] },
      'ClearOrigin',
      { BuyExecution: { fees: parcel } },
      { DepositAsset: { beneficiary: { parents: '0', interior: { X1: [account] } } } },
      { SetTopic: expect.any(String) as string },
    ],
  });
  const [before, token = ''] = price.split(weight);
  expect([before, registry.createType('XcmVersionedAssetId', `0x${token}`).toHuman()]).toEqual(['0x', { V4: above }]);

  answers['XcmPaymentApi_query_xcm_weight'] = '0x0100';
  await expect(readArrivalFee(registry, node, route, ADA, 25n)).rejects.toThrow('fees');
});
