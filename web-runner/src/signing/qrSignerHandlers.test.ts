import { stringToHex, u8aToHex } from '@polkadot/util';
import { signatureVerify } from '@polkadot/util-crypto';
import { type Hex, parseEther, recoverTransactionAddress, serializeTransaction, verifyMessage } from 'viem';
import { openWallet, PASSWORD } from '../testing/openWallet';
import { realCalls } from '../testing/realCalls';
import { parseSubstratePayload } from './parseSubstratePayload';

const friend = '0x70997970c51812dc3a010c7d01b50e0d17dc79c8';
const suri = 'test test test test test test test test test test test junk';

async function openSigner() {
  const page = await openWallet();
  const addresses = await page.ask('pri(accounts.create.suriV2)', {
    name: 'Ada',
    suri,
    isAllowed: true,
    types: ['sr25519', 'ethereum'],
  });
  await page.ask('pri(keyring.lock)', {});
  return { page, substrate: addresses.sr25519 ?? '', evm: addresses.ethereum as Hex };
}

test('a locked wallet signs for another one, with the password alone', async () => {
  const { page, substrate, evm } = await openSigner();
  const data = stringToHex('<Bytes>Log in</Bytes>');
  const ask = (password: string) =>
    page.ask('pri(qr.sign.substrate)', { address: substrate, data, savePass: false, password, networkKey: 'none' });
  await expect(ask('not it')).rejects.toThrow(/password/i);
  const { signature } = await ask(PASSWORD);
  expect(signature).toMatch(/^0x01[\da-f]{128}$/);
  expect(signatureVerify('Log in', signature, substrate).isValid).toBe(true);

  const asked = {
    type: 'legacy',
    chainId: 5,
    to: friend,
    value: parseEther('0.03'),
    gas: 21_000n,
    gasPrice: 9n,
  } as const;
  const sign = (message: string, type: 'transaction' | 'message') =>
    page.ask('pri(qr.sign.evm)', { address: evm, password: PASSWORD, message, type });
  const unsigned = serializeTransaction(asked);
  const { signature: signed } = await sign(unsigned, 'transaction');
  expect(['1b', '1c']).toContain(signed.slice(-2));
  const [r, s, v] = [
    `0x${signed.slice(2, 66)}`,
    `0x${signed.slice(66, 130)}`,
    BigInt(`0x${signed.slice(-2)}`),
  ] as const;
  const serializedTransaction = serializeTransaction(asked, { r, s, v });
  expect(await recoverTransactionAddress({ serializedTransaction })).toBe(evm);
  expect(await page.ask('pri(qr.transaction.parse.evm)', { data: unsigned })).toEqual({
    to: friend,
    input: '',
    nonce: '0',
    value: '30000000000000000',
    gas: '21000',
    gasPrice: '9',
    data: '',
  });
  await expect(sign(`0x${'19'.repeat(32)}`, 'transaction')).rejects.toThrow('cannot read this transaction');

  const text = await sign('4869', 'message');
  expect(await verifyMessage({ address: evm, message: 'Hi', signature: text.signature as Hex })).toBe(true);
});

test('a call is read with the chain’s own types, and stays hex without them', () => {
  const { tx, registry } = realCalls.polkadot;
  const inner = tx.balances.transferKeepAlive('5GrwvaEF5zXb26Fz9rcQpDWS57CtERHpNehXCPcNoHGKutQY', 7_250_000);
  const method = tx.utility.batch([inner, tx.system.remark('Hi')]).toU8a();
  const payload = (era: number[]) => {
    const length = registry.createType('Compact<u32>', method.length).toU8a();
    return u8aToHex(Uint8Array.from([...length, ...method, ...era, 0xa8, 0x0c, ...Array<number>(72).fill(1)]));
  };
  expect(parseSubstratePayload(payload([0]))).toEqual({
    era: 'Immortal',
    nonce: 42,
    tip: '3',
    method: u8aToHex(method),
  });
  expect(parseSubstratePayload(payload([0x05, 0x00]), registry)).toEqual({
    era: { phase: 0, period: 64 },
    nonce: 42,
    tip: '3',
    method: [
      {
        methodName: 'utility.batch',
        args: [{ argName: 'calls', argValue: ['balances.transferKeepAlive', 'system.remark'] }],
      },
      {
        methodName: 'balances.transferKeepAlive',
        args: [
          { argName: 'dest', argValue: expect.stringMatching(/^[1-9A-HJ-NP-Za-km-z]{47,48}$/) },
          { argName: 'value', argValue: '7,250,000' },
        ],
      },
      { methodName: 'system.remark', args: [{ argName: 'remark', argValue: 'Hi' }] },
    ],
  });
});

test('a call of another length than its code says is not read as a smaller one', () => {
  const { tx, registry } = realCalls.polkadot;
  const method = tx.balances.transferKeepAlive('5GrwvaEF5zXb26Fz9rcQpDWS57CtERHpNehXCPcNoHGKutQY', 250_000_000).toU8a();
  // The last two bytes of the amount would pass for the lifetime.
  const told = method.length - 2;
  const data = u8aToHex(Uint8Array.from([told << 2, ...method, 0, 0xa8, 0x0c, ...Array<number>(72).fill(1)]));
  expect(parseSubstratePayload(data, registry).method).toBe(u8aToHex(method.subarray(0, told)));
});
