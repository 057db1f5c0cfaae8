import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { text } from 'node:stream/consumers';
import type { ChainInfo } from '@/chain-registry/types';
import { openChainLink } from '../connections/openChainLink';
import { readPolkadotMetadata } from '../testing/realCalls';
import type { SubstrateLink } from './openSubstrate';

const POLKADOT = '0x91b171bb158e2d3848fa23a9f1c25182fb8e20313b2c1eb49219da7a70ce90c3';
const KUSAMA = `0x${'b0'.repeat(32)}`;
const ADA = '5GrwvaEF5zXb26Fz9rcQpDWS57CtERHpNehXCPcNoHGKutQY';

jest.spyOn(console, 'warn').mockImplementation(); // the node has no newer way to describe its chain

const metadata = readPolkadotMetadata();
const version = { specName: 'polkadot', implName: '', authoringVersion: 0, specVersion: 1, implVersion: 0, apis: [] };

/** Starts a node that tells these first blocks one after the other, and its chain's calls as they are now. */
async function startNode(...firstBlocks: string[]) {
  const answers: Record<string, () => unknown> = {
    chain_getBlockHash: () => firstBlocks.shift(),
    state_getMetadata: () => metadata.toHex(),
    state_getRuntimeVersion: () => version,
    system_chain: () => 'Polkadot',
    system_properties: () => ({}),
    rpc_methods: () => ({ methods: [] }),
  };
  const server = createServer(async (request, response) => {
    const { id, method } = JSON.parse(await text(request)) as { id: number; method: string };
    response.end(JSON.stringify({ jsonrpc: '2.0', id, result: answers[method]?.() }));
  });
  await new Promise<void>((resolve) => server.unref().listen(0, '127.0.0.1', resolve));
  const { port } = server.address() as AddressInfo;
  return `http://127.0.0.1:${port}`;
}

const connect = async (endpoint: string, genesisHash = POLKADOT) =>
  (await openChainLink(
    { substrateInfo: { genesisHash } } as ChainInfo,
    endpoint,
    new AbortController().signal,
  )) as SubstrateLink;

test('a network whose first block the wallet does not know takes no node', async () => {
  const endpoint = await startNode(KUSAMA);
  await expect(connect(endpoint, '')).rejects.toThrow('could pass');
});

test('a node that tells another first block the second time is left', async () => {
  const link = await connect(await startNode(POLKADOT, KUSAMA));
  await expect(link.api()).rejects.toThrow('another network');
  await link.lost;
});

test('behind a call’s name a node can put no other call', async () => {
  const { registry } = metadata;
  const { lookup, pallets } = metadata.asV15;
  function find(module: string, name: string) {
    const pallet = pallets.find((each) => each.name.eq(module))!;
    const { variants } = lookup.types[pallet.calls.unwrap().type.toNumber()]!.type.def.asVariant;
    return { pallet, call: variants.find((each) => each.name.eq(name))! };
  }
  const readCalls = async () => {
    const link = await connect(await startNode(POLKADOT, POLKADOT));
    const { tx } = await link.api();
    link.close();
    return tx;
  };
  const { pallet: balances, call: transfer } = find('Balances', 'transfer_keep_alive');
  const { call: transferAll } = find('Balances', 'transfer_all');

  const honest = await readCalls();
  expect(honest.balances.transferKeepAlive(ADA, 5n).method.toHex()).toMatch(/^0x050300d435\w{60}14$/);
  expect(honest.staking.nominate([ADA]).method.toHex()).toMatch(/^0x07050400d435\w{60}$/);

  // Any amount would send everything.
  const { index } = transfer;
  transfer.set('index', transferAll.index);
  transferAll.set('index', index);
  // The chosen validator would get everything.
  const { pallet: staking, call: nominate } = find('Staking', 'nominate');
  const Tuple = transferAll.fields.map(({ type }) => type);
  const type = registry.createType('PortableType', { id: lookup.types.length, type: { def: { Tuple } } });
  lookup.types.push(type);
  staking.set('index', balances.index);
  nominate.set('index', transfer.index);
  nominate.fields[0]!.set('type', type.id);

  const lying = await readCalls();
  expect(() => lying.balances.transferKeepAlive(ADA, 5n)).toThrow('falsely');
  expect(() => lying.staking.nominate([ADA])).toThrow('falsely');
  // Its module has another's number.
  expect(() => lying.staking.chill()).toThrow('falsely');
});
