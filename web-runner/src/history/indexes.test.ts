import type { ChainAsset, ChainInfo } from '@/chain-registry/types';
import { readBitcoinTransaction } from './bitcoinIndex';
import { createEvmIndex, readEvmHistory } from './evmIndex';
import type { IndexEntry, IndexQuestion } from './IndexEntry';
import { readReceipt, readTransfer } from './substrateIndex';

const hash = (digit: string) => `0x${digit.repeat(64)}`;
const asset = (symbol: string, assetType: string, metadata: object = {}) =>
  ({ symbol, assetType, metadata, decimals: 0 }) as ChainAsset;

function createQuestion(address: string, tokens: ChainAsset[] = [], addresses = [address]): IndexQuestion {
  const coin = asset('COIN', 'NATIVE');
  return { chain: { slug: 'chain' } as ChainInfo, coin, address, addresses, assets: [coin, ...tokens] };
}

const summarize = (entries: IndexEntry[]) =>
  entries.map(({ type, direction, status, amount, fee }) =>
    [type, direction, status, amount && `${amount.value} ${amount.symbol}`, fee?.value ?? '-'].join(' '),
  );

describe('an EVM explorer', () => {
  const [own, friend] = ['0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266', '0x70997970C51812dc3A010C7d01b50e0d17dc79C8'];
  const usdt = '0x9fE46736679d2D9a65F0992F2272dE9f3c7fa6e0';
  const work = { blockNumber: '5', timeStamp: '60', gasUsed: '2', gasPrice: '3' };
  const question = createQuestion(own, [asset('USDT', 'ERC20', { contractAddress: usdt })]);
  const sent = { ...work, hash: hash('1'), from: own.toLowerCase(), to: usdt, value: '0', input: '0xa9059cbb' };

  test.each([
    [
      'a token transfer is one entry, with the fee of the call',
      [sent],
      [{ value: '40' }],
      ['transfer.token send success 40 USDT 6'],
    ],
    [
      'money that arrives',
      [{ ...sent, from: friend, to: own, value: '35', input: '0x' }],
      [],
      ['transfer.balance received success 35 COIN -'],
    ],
    [
      'a failed payment costs its fee',
      [{ ...sent, to: friend, value: '9', isError: '1', input: '0x' }],
      [],
      ['transfer.balance send fail 9 COIN 6'],
    ],
    ["a transfer of nothing in the user's name", [], [{ value: '0' }], []],
    [
      'a token of a stranger with a known name',
      [],
      [{ value: '40', contractAddress: friend, tokenSymbol: 'USDT' }],
      [],
    ],
    ['amounts that are none', [], [{ value: '<b>4</b>' }, { value: -4 }, { value: '4', hash: 'javascript:' }], []],
    [
      'two movements in one transaction',
      [],
      [{ value: '1' }, { value: '2', from: friend, to: own }],
      ['transfer.token send success 1 USDT -', 'transfer.token received success 2 USDT -'],
    ],
  ])('%s', (_case, transactions, transfers, expected) => {
    const rows = transfers.map((row) => ({
      ...work,
      hash: hash('1'),
      from: own,
      to: friend,
      contractAddress: usdt.toLowerCase(),
      ...row,
    }));
    const entries = readEvmHistory(question, transactions, rows);
    expect(summarize(entries)).toEqual(expected);
    expect(new Set(entries.map(({ transactionId, extrinsicHash }) => transactionId ?? extrinsicHash)).size).toBe(
      expected.length,
    );
  });

  test('a refusal is no empty history', async () => {
    const read = (message: string) =>
      createEvmIndex(
        'https://explorer.example/api?chainid=1',
        async () => ({ status: '0', message, result: [] }),
        9,
      )(question);
    await expect(read('No transactions found')).resolves.toEqual([]);
    await expect(read('NOTOK')).rejects.toThrow('refused');
  });
});

describe('a Substrate explorer', () => {
  const own = '5GrwvaEF5zXb26Fz9rcQpDWS57CtERHpNehXCPcNoHGKutQY';
  const ownOnPolkadot = '15oF4uVJwmo4TdGW7VfQxNLavjCXviqxT9S1MgbjMNHr6Sp5';
  const friend = '5FHneW46xGXgs5mUiveU4sbTyGBzmstUspZC92UhjJM694ty';
  const question = createQuestion(own, [asset('HUSDT', 'LOCAL', { assetId: '4' })]);
  const row = {
    hash: hash('2'),
    from: ownOnPolkadot,
    to: friend,
    amount_v2: '7',
    fee: '1',
    asset_type: 'native',
    success: true,
  };

  test.each([
    ["the chain's own prefix", row, ['transfer.balance send success 7 COIN 1']],
    [
      'a token by its id',
      { ...row, asset_type: 'asset', asset_unique_id: 'standard_assets/4' },
      ['transfer.token send success 7 HUSDT 1'],
    ],
    [
      'an unknown token',
      { ...row, asset_type: 'asset', asset_unique_id: 'standard_assets/5', asset_symbol: 'HUSDT' },
      [],
    ],
    ['a failure', { ...row, success: false }, ['transfer.balance send fail 7 COIN 1']],
    ['a failure of somebody else', { ...row, from: friend, to: own, success: false }, []],
    ['a transfer of nothing', { ...row, amount_v2: '0' }, []],
  ])('%s', (_case, transfer, expected) => expect(summarize(readTransfer(question, transfer))).toEqual(expected));

  test('what the bridge issues has no sender and an id of its own', () => {
    const issued = { event_id: 'Issued', event_index: '12-3', amount: '20', asset_unique_id: 'standard_assets/4' };
    const [receipt] = readReceipt(question, issued);
    expect(receipt).toMatchObject({ type: 'bridge.receive', from: '', to: own, transactionId: '12-3' });
    expect(readReceipt(question, { ...issued, event_id: 'Burned' })).toEqual([]);
  });
});

describe('a Bitcoin service', () => {
  const [legacy, segwit, friend] = [
    'mzBc4XEFSdzCDcTxAgf6EZXgsZWpztRhef',
    'tb1qownownownownown',
    'tb1qfriendfriendfriend',
  ];
  const question = createQuestion(segwit, [], [legacy, segwit]);
  const coin = (scriptpubkey_address: string, value: number) => ({ scriptpubkey_address, value });
  const read = (
    inputs: object[],
    outputs: object[],
    status: object = { confirmed: true, block_time: 5, block_height: 2 },
  ) =>
    readBitcoinTransaction(question, {
      txid: 'a'.repeat(64),
      fee: 10,
      vin: inputs.map((prevout) => ({ prevout })),
      vout: outputs,
      status,
    });

  test.each([
    [
      'a payment out of coins of several addresses',
      [coin(legacy, 300), coin(segwit, 100)],
      [coin(friend, 310), coin(segwit, 80)],
      ['transfer.balance send success 310 COIN 10'],
    ],
    ['money that arrives', [coin(friend, 50)], [coin(segwit, 40)], ['transfer.balance received success 40 COIN -']],
    ['coins that only change their place', [coin(legacy, 50)], [coin(segwit, 40)], []],
  ])('%s', (_case, inputs, outputs, expected) => expect(summarize(read(inputs, outputs))).toEqual(expected));

  test('without a block it is on its way', () => {
    const [waiting] = read([coin(friend, 50)], [coin(segwit, 40)], { confirmed: false });
    expect(waiting).toMatchObject({ status: 'processing', from: friend, to: segwit });
    expect(waiting).not.toHaveProperty('time');
  });
});
