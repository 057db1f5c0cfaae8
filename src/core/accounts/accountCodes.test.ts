import { getFunctionScan, type QrScanResult, type ScanType, writeSecretCode } from './accountCodes';

const evm = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';
const generic = '5FHneW46xGXgs5mUiveU4sbTyGBzmstUspZC92UhjJM694ty';
const kusama = 'FoQJpPyadYccjavVdTWxpxU7rUEaYhfLCPwXgkfD6Zat9QP';

const substrateDevice = { isAddress: true, isEthereum: false, isReadOnly: false };
const evmDevice = { isAddress: true, isEthereum: true, isReadOnly: false, content: evm };
const secret = { isAddress: false, isEthereum: false, isReadOnly: false, content: '0x12', genesisHash: '0x34' };
const watched = { isAddress: true, isReadOnly: true, genesisHash: '' };

test.each<[ScanType, string, QrScanResult | null]>([
  [
    'QR_SIGNER',
    `substrate:${kusama}:0xb0:Vault: two`,
    { ...substrateDevice, content: kusama, genesisHash: '0xb0', name: 'Vault: two' },
  ],
  ['QR_SIGNER', `substrate:${kusama}:0xb0:`, { ...substrateDevice, content: kusama, genesisHash: '0xb0', name: '' }],
  ['QR_SIGNER', `substrate:${kusama}`, { ...substrateDevice, content: kusama }],
  ['QR_SIGNER', 'substrate', null],
  ['QR_SIGNER', 'substrate::0xb0:Nobody', null],
  ['QR_SIGNER', `Substrate:${kusama}`, null],
  ['QR_SIGNER', `ethereum:${evm}@1@5:Cold`, { ...evmDevice, genesisHash: '1', name: 'Cold' }],
  ['QR_SIGNER', `ethereum:${evm}`, { ...evmDevice, genesisHash: '' }],
  ['QR_SIGNER', `ethereum:${evm}00@1`, null],
  ['QR_SIGNER', `ethereum:${evm.slice(0, -2)}@1`, null],
  ['QR_SIGNER', 'ethereum', null],
  ['QR_SIGNER', 'secret:0x12:0x34', null],
  ['QR_SIGNER', generic, null],
  ['TEXT', `ethereum:${evm}`, { ...evmDevice, genesisHash: '' }],
  ['SECRET', writeSecretCode('0x12', '0x34', 'My: own'), { ...secret, name: 'My: own' }],
  ['SECRET', writeSecretCode('0x12', '0x34', ''), secret],
  ['SECRET', 'secret:0x12', null],
  ['SECRET', 'secret', null],
  ['SECRET', `ethereum:${evm}`, null],
  ['READONLY', kusama, { ...watched, isEthereum: false, content: generic }],
  ['READONLY', evm, { ...watched, isEthereum: true, content: evm }],
  ['READONLY', evm.toLowerCase(), { ...watched, isEthereum: true, content: evm.toLowerCase() }],
  ['READONLY', evm.replace('F', 'f'), null],
  ['READONLY', kusama.replace('Q', 'q'), null],
  ['READONLY', ` ${kusama}`, null],
  ['READONLY', `0x${'12'.repeat(32)}`, null],
  ['READONLY', '0x', null],
  ['READONLY', '', null],
])('%s: %s', (type, text, result) => {
  expect(getFunctionScan(type)(text)).toEqual(result);
});
