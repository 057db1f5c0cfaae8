import { bytesToHex } from '@noble/hashes/utils.js';
import { decodeString, encodeNumber, encodeString, ETHEREUM_ACTION, FRAME_SIZE, SUBSTRATE_ACTION } from './format';
import { createAddressPayload, createEvmSignPayload, createFrames, createSignPayload } from './writePayload';

const alice = '5GrwvaEF5zXb26Fz9rcQpDWS57CtERHpNehXCPcNoHGKutQY';
const key = 'd43593c715fdd31c61141abd04a99fd6822c8558854ccde39a5684e7a56da27d';

test('a payload names the account, what it is asked for, and the network', () => {
  const bytes = Uint8Array.of(0xab);
  const { SIGN_IMMORTAL } = SUBSTRATE_ACTION;
  expect(bytesToHex(createSignPayload(alice, SIGN_IMMORTAL, bytes, '0x91b1_more'))).toBe(`530102${key}ab91b1`);
  const evm = `0x${'12'.repeat(20)}`;
  expect(bytesToHex(createEvmSignPayload(evm, ETHEREUM_ACTION.SIGN_MESSAGE, bytes))).toBe(`4502${evm.slice(2)}ab`);
  expect(createEvmSignPayload('tb1qw508d6qejxtdg4y5r3zarvary0c5xw7kxpjzsx', 1, bytes)).toHaveLength(0);
  expect(decodeString(createAddressPayload(alice, '0x91b1'))).toBe(`substrate:${alice}:0x91b1`);
});

test.each<[length: number, heads: string[]]>([
  [0, []],
  [FRAME_SIZE, ['0000010000']],
  [2 * FRAME_SIZE, ['0000020000', '0000020001']],
])('%i bytes', (length, heads) => {
  const frames = createFrames(new Uint8Array(length).fill(7));
  expect(frames.map((frame) => bytesToHex(frame.subarray(0, 5)))).toEqual(heads);
  expect(frames.reduce((sum, frame) => sum + frame.length - 5, 0)).toBe(length);
});

test('a long payload gets larger codes instead of more than readers take', () => {
  const frames = createFrames(new Uint8Array(100_000));
  expect(frames).toHaveLength(50);
  expect(frames[49]).toHaveLength(2005);
  expect([...encodeNumber(258), ...encodeString('abc')]).toEqual([1, 2, 0x61, 0x62, 0x63]);
});
