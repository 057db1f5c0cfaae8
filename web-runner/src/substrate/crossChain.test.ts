import { loadLiveRegistry } from '@/chain-registry/liveRegistry';
import { realCalls } from '../testing/realCalls';
import { makeCrossChainTransfer } from './crossChain';
import { tokenFrom } from './locations';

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
  const call = makeCrossChainTransfer(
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
