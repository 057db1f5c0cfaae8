/*
 * Feeds made-up camera codes through reduceScanner and checks the state that comes out: a request
 * to confirm, a scan that goes on, or a refusal with its text. Payloads come from the writers in
 * codes/writePayload, `see` turns their bytes into scanned codes, and `read` reduces these one
 * after another, so a test can stop halfway and go on from the state it got. `scan` does the whole
 * way for one payload.
 */
import { blake2b } from '@noble/hashes/blake2.js';
import { bytesToHex, concatBytes, hexToBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import type { WalletAccount } from '@/base/records/accounts';
import type { ChainInfo, ChainInfoMap } from '@/chain-registry/types';
import { toCodewords } from '@/platform/camera/toCodewords';
import { encodeNumber } from './codes/format';
import { createEvmSignPayload, createFrames, createSignPayload } from './codes/writePayload';
import { initialScannerState, reduceScanner, type ScannedCode, type ScannerState } from './scannerState';

const alice = '5GrwvaEF5zXb26Fz9rcQpDWS57CtERHpNehXCPcNoHGKutQY';
const bob = '5FHneW46xGXgs5mUiveU4sbTyGBzmstUspZC92UhjJM694ty';
const ada = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';
/**
 * Bob is external, so a payload that names him can be read but is refused; the other two lead to a
 * request.
 */
const accounts = [{ address: alice }, { address: ada }, { address: bob, isExternal: true }] as WalletAccount[];

const [polkadot, moonbeam] = [`0x${'91'.repeat(32)}`, `0x${'fe'.repeat(32)}`];
/**
 * An `evmInfo` that is not null marks a network with EVM accounts, even when the object is empty.
 */
const chain = (genesisHash: string, evmInfo: object | null = null) =>
  ({ substrateInfo: { genesisHash }, evmInfo }) as ChainInfo;
const chains: ChainInfoMap = { none: chain(''), polkadot: chain(polkadot), moonbeam: chain(moonbeam, {}) };

/**
 * The text stays empty by default, so the reducer takes the bytes from `rawData`; it falls back on
 * the text only when `rawData` is empty.
 */
const see = (bytes: Uint8Array, data = ''): ScannedCode => ({ data, rawData: toCodewords(bytes) });
const read = (codes: ScannedCode[], state: ScannerState = initialScannerState) =>
  codes.reduce((last, code) => reduceScanner(last, { type: 'codeRead', code, chains, accounts }), state);
/**
 * Once the payload is complete the state is CONFIRM_STEP, and the reducer ignores codes that come
 * after it.
 */
const scan = (payload: Uint8Array) => read(createFrames(payload).map((frame) => see(frame)));
const toHex = (bytes: Uint8Array) => `0x${bytesToHex(bytes)}`;

/** A call of so many bytes with its length in front, and what follows a call: the network's hash, a block's, the end. */
function writeTransaction(callLength: number, genesisHash = polkadot, ...end: number[]) {
  // The length is a SCALE compact number: one byte below 64, two bytes below 16384. 186 gives 186
  // << 2 = 0x2e8, so 0xe8 | 1 = 0xe9 and then 186 >> 6 = 2. A call of 16384 bytes or more would
  // need a longer form than this helper writes.
  const prefix = callLength < 64 ? [callLength << 2] : [((callLength << 2) & 0xff) | 1, callLength >> 6];
  const filler = (length: number) => new Uint8Array(length).fill(9);
  const network = hexToBytes(genesisHash.slice(2));
  // Six bytes stand between the call and the network's hash, and the second hash is filler too, so
  // what is signed has 70 bytes more than the call, plus `end`.
  const signed = concatBytes(filler(callLength + 6), network, filler(32), Uint8Array.from(end));
  return { content: concatBytes(Uint8Array.from(prefix), signed), signed };
}

// The limit is 256 bytes for all that is signed, not for the call: 186 + 70 = 256 is signed as it
// is, while 187 + 70 = 257 is replaced by its 32-byte hash.
test.each([
  [20, false],
  [186, false],
  [187, true],
  [3000, true],
])('of a transaction with a call of %i bytes the chain’s own rule says what is signed', (length, isHashed) => {
  const { content, signed } = writeTransaction(length);
  // `rawPayload` keeps the length in front, which `dataToSign` leaves out.
  expect(scan(createSignPayload(alice, 2, content, polkadot))).toEqual({
    step: 'CONFIRM_STEP',
    request: {
      type: 'transaction',
      isEthereumStructure: false,
      senderAddress: alice,
      genesisHash: polkadot,
      rawPayload: toHex(content),
      dataToSign: toHex(isHashed ? blake2b(signed, { dkLen: 32 }) : signed),
    },
  });
});

test('the account is shorter on a network with EVM accounts', () => {
  // An EVM address has 20 bytes instead of 32. Cut off at the wrong length, the account would take
  // twelve bytes of the transaction with it, and both expected values would differ.
  const { content, signed } = writeTransaction(20, moonbeam);
  expect(scan(createSignPayload(ada, 2, content, moonbeam))).toMatchObject({
    request: { senderAddress: ada, dataToSign: toHex(signed) },
  });
});

test('a transaction is signed for the network that its code names, and for no other', () => {
  // The code around the transaction names polkadot each time; only the hash inside the transaction
  // changes.
  const codeOf = (...transaction: Parameters<typeof writeTransaction>) =>
    scan(createSignPayload(alice, 2, writeTransaction(...transaction).content, polkadot));
  // Some chains have the hash of their metadata signed too, or a mark that there is none.
  for (const end of [[], [0], [1, ...Array<number>(32).fill(7)]])
    expect(codeOf(20, polkadot, ...end).step).toBe('CONFIRM_STEP');
  expect(codeOf(20, moonbeam)).toMatchObject({ message: expect.stringMatching(/another network/) as string });
});

test('nothing that could be a transaction is signed as a message', () => {
  const { content } = writeTransaction(20);
  // Gives false unless a request is waiting, so a refusal can't pass for an expected text.
  const asText = (state: ScannerState) =>
    state.step === 'CONFIRM_STEP' && Buffer.from(state.request.dataToSign.slice(2), 'hex').toString();
  // The tags in front and behind keep the signed bytes from being a transaction. The content is no
  // valid UTF-8, so the expected bytes are decoded in the same way as the signed ones.
  const wrapped = concatBytes(utf8ToBytes('<Bytes>'), content, utf8ToBytes('</Bytes>'));
  expect(asText(scan(createSignPayload(alice, 3, content, polkadot)))).toBe(Buffer.from(wrapped).toString());
  // A text that has its tags already doesn't get a second pair.
  expect(asText(scan(createSignPayload(alice, 3, utf8ToBytes('<Bytes>Log\nin</Bytes>'), polkadot)))).toBe(
    '<Bytes>Log\nin</Bytes>',
  );
  expect(scan(createSignPayload(alice, 1, content, polkadot))).toMatchObject({ message: /no valid hash/ });
  // Exactly 32 bytes count as a hash, which is signed without tags.
  const hash = new Uint8Array(32).fill(7);
  expect(scan(createSignPayload(alice, 1, hash, polkadot))).toMatchObject({
    request: { type: 'message', isHash: true, dataToSign: toHex(hash) },
  });
});

test('an EVM account gets messages and transactions', () => {
  // 0xdf opens an RLP list of 0xdf - 0xc0 = 31 bytes. The 05 near the end is the chain id, and 94
  // goes before the 20 bytes of the recipient.
  const rlp = hexToBytes(`df010982520894${'05'.repeat(20)}0780058080`);
  expect(scan(createEvmSignPayload(ada, 1, rlp))).toMatchObject({
    request: { type: 'transaction', recipientAddress: `0x${'05'.repeat(20)}`, evmChainId: 5, dataToSign: toHex(rlp) },
  });
  // Here `dataToSign` is the bare text, 0x4869 for "Hi", with no tags around it.
  expect(scan(createEvmSignPayload(ada, 2, utf8ToBytes('Hi')))).toMatchObject({
    request: { type: 'message', isEthereumStructure: true, senderAddress: ada, dataToSign: '0x4869' },
  });
});

test('frames come in any order, again and again; one of another payload starts over', () => {
  const frames = (fill: number, length = 1000) =>
    createFrames(createSignPayload(alice, 3, new Uint8Array(length).fill(fill), polkadot)).map((frame) => see(frame));
  // A message of 1000 bytes takes three frames.
  const [first, second, third] = frames(65) as [ScannedCode, ScannedCode, ScannedCode];
  // The third frame comes twice and still fills one slot; the middle one stays undefined until its
  // frame arrives.
  const half = read([third, first, third]);
  expect(half).toMatchObject({ multipartData: [expect.any(Uint8Array), undefined, expect.any(Uint8Array)] });
  expect(read([second], half).step).toBe('CONFIRM_STEP');

  // The first intruder has the same frame count but other bytes in a slot that is filled. The
  // second falls on the empty slot, so only its larger frame count tells it apart.
  for (const other of [frames(66)[0]!, frames(65, 2000)[1]!]) {
    const interrupted = read([other], half);
    // The frames of `half` are gone by now, so the second one completes nothing, and all three
    // have to be read again.
    expect(read([second], interrupted).step).toBe('SCAN_STEP');
    expect(read([first, second, third], interrupted).step).toBe('CONFIRM_STEP');
  }
});

test('a payload that was refused says why as long as it is in view, and stands in nobody’s way', () => {
  const codes = (address: string) =>
    createFrames(createSignPayload(address, 3, new Uint8Array(600), polkadot)).map((frame) => see(frame));
  const refused = read(codes(bob));
  expect(refused).toMatchObject({ message: 'There is external account' });
  // One frame is enough to repeat the reason: the slots are still full, so the payload is joined
  // and refused again.
  expect(read(codes(bob).slice(0, 1), refused)).toMatchObject({ message: 'There is external account' });
  expect(read(codes(alice), refused).step).toBe('CONFIRM_STEP');
});

/**
 * The header has five bytes: a zero, then count and index with two bytes each. This allows frames
 * that createFrames would not be asked for, such as index 3 of 3.
 */
const frame = (count: number, index: number, ...part: number[]) =>
  see(Uint8Array.from([0, ...encodeNumber(count), ...encodeNumber(index), ...part]));
/**
 * Five zero bytes make a header with frame count 0. Only a count above 1 goes through the slots,
 * so what follows is taken as the whole payload.
 */
const payload = (...bytes: Uint8Array[]) => see(concatBytes(new Uint8Array(5), ...bytes));
/**
 * The refusals below change one byte of this good message: byte 1 is the kind of key, byte 2 the
 * action, byte 3 the first of the account. The network's hash ends it, so dropping the last byte
 * makes the network unknown.
 */
const message = createSignPayload(alice, 3, utf8ToBytes('Hi'), polkadot);

test.each<[string, ScannedCode, RegExp]>([
  ['an address', { data: `substrate:${alice}`, rawData: '' }, /not supported/],
  ['a number', { data: '42', rawData: toCodewords(message) }, /not supported/],
  ['100 kB of hex', { data: 'ab'.repeat(50_000), rawData: '' }, /not supported/],
  ['no byte', see(new Uint8Array()), /not supported/],
  ['5 bytes', frame(1, 0), /not supported/],
  ['a frame beyond the last one', frame(3, 3, 1), /not supported/],
  ['too many frames', frame(51, 0, 1), /Frames number is too big/],
  ['an older form', frame(3, 0, 0x7b), /invalid part data/],
  ['something else', payload(Uint8Array.of(1, 2)), /not formated correctly: 1,2$/],
  ['an unknown network', payload(message.subarray(0, -1)), /does not currently recognize a chain/],
  ['an unknown account', payload(message.with(3, 0)), /no related account/],
  ['another kind of key', payload(message.with(1, 0)), /Only sr25519/],
  ['an unknown action', payload(message.with(2, 4)), /either extrinsic or a message/],
  [
    'a cut transaction',
    payload(createSignPayload(alice, 2, writeTransaction(99).content.subarray(0, 50), polkadot)),
    /no valid extrinsic/,
  ],
  ['an unknown EVM action', payload(createEvmSignPayload(ada, 3, message)), /determine action type/],
  ['a cut EVM transaction', payload(createEvmSignPayload(ada, 1, Uint8Array.of(0xe0, 1))), /Cannot parse rlp/],
  [
    'an EVM transaction for all networks',
    payload(createEvmSignPayload(ada, 1, hexToBytes(`dc010982520894${'05'.repeat(20)}0780`))),
    /names no network/,
  ],
  ['a foreign EVM account', payload(createEvmSignPayload(`0x${'11'.repeat(20)}`, 2, message)), /No account/],
])('%s gets a readable refusal', (_name, code, text) => {
  // The slots stay empty in every case: a bad frame is refused before it gets one, and a payload
  // in one code needs none.
  expect(read([code])).toEqual({ step: 'SCAN_STEP', multipartData: [], message: expect.stringMatching(text) });
});

test('padding of a symbol is left out, and a signature counts only for the request that is open', () => {
  const codewords = toCodewords(concatBytes(new Uint8Array(5), message));
  // QR symbols fill their unused room with ec and 11 in turn. These bytes must not become part of
  // the message.
  const open = read([{ data: '', rawData: `${codewords}ec11ec11ec` }]);
  expect(open.step).toBe('CONFIRM_STEP');
  if (open.step !== 'CONFIRM_STEP') return;
  // The event carries the very request object of the open state, because the reducer compares by
  // identity.
  const signed = { type: 'requestSigned', request: open.request, signedData: 'ab', parsedTx: null } as const;
  expect(reduceScanner(open, signed)).toMatchObject({ step: 'FINAL_STEP', signedData: 'ab' });
  // An equal copy is not the open request, so a late answer to an earlier one can't finish this
  // one. The state comes back as the same object.
  expect(reduceScanner(open, { ...signed, request: { ...open.request } })).toBe(open);
  expect(reduceScanner(initialScannerState, signed)).toBe(initialScannerState);
});
