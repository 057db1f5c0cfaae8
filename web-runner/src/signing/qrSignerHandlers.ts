import type { Hex } from 'viem';
import { createTransactionFromRLP } from '@/base/evm/createTransactionFromRLP';
import { within } from '@/base/within';
import type { Connections } from '../connections/connections';
import type { Keyring } from '../keyring/keyring';
import type { AreaHandlers } from '../transport/call';

/** In ms. A cold device may have no connection at all: then the user reads the call as hex. */
const CHAIN_TIMEOUT = 3000;

function readTransaction(bytes: string) {
  const transaction = createTransactionFromRLP(bytes);
  if (!transaction) throw new Error('The wallet cannot read this transaction');
  return transaction;
}

/** Signing for another wallet, whose requests the app has read from its codes. The password proves the user's will. */
export function createQrSignerHandlers(keyring: Keyring, connections: () => Connections) {
  async function findTypes(networkKey: string) {
    const link = await connections().use(networkKey);
    return link.kind === 'substrate' ? (await link.api()).registry : undefined;
  }

  return {
    'pri(qr.sign.substrate)': async ({ address, data, password }) => {
      const { type } = keyring.find(address);
      if (type === 'bitcoin') throw new Error('This account cannot be used on this network');
      const secret = keyring.secretWithPassword(address, password);
      const { signBytes } = await import('../substrate/substrateCodec');
      return { signature: signBytes(data, type, secret) };
    },

    'pri(qr.sign.evm)': async ({ address, password, message, type }) => {
      // Other bytes than a transaction's could be anything that somebody wants signed.
      if (type === 'transaction') readTransaction(message);
      const { secretKey } = keyring.secretWithPassword(address, password);
      const { signForOther } = await import('../evm/evm');
      return { signature: await signForOther(type, message, secretKey) };
    },

    'pri(qr.transaction.parse.evm)': async ({ data }) => {
      const { to, data: input, nonce, value, gas, gasPrice } = readTransaction(data);
      const { readCall } = await import('../evm/evm');
      return { to, input, nonce, value, gas, gasPrice, data: readCall(input as Hex) ?? input };
    },

    'pri(qr.transaction.parse.substrate)': async ({ data, networkKey }) => {
      const [chainTypes, { parseSubstratePayload }] = await Promise.all([
        within(CHAIN_TIMEOUT, findTypes(networkKey)).catch(() => undefined),
        import('../substrate/substrateCodec'),
      ]);
      return parseSubstratePayload(data, chainTypes);
    },
  } satisfies Partial<AreaHandlers>;
}
