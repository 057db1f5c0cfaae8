import { NOT_CONNECTED, REJECTED, UNKNOWN_CHAIN } from '@/base/errors/pageErrors';
import { isRecord } from '@/base/isRecord';
import { findWalletConnectChain } from '@/chain-registry/walletConnectChains';
import { NOT_SUPPORTED } from '@/core/messages/contract';
import type { SignerPayloadJSON } from '@/core/messages/records/confirmations';
import type { WalletConnectSessionRecord } from '@/core/messages/records/walletConnect';
import type { Networks } from '../chains/networks';
import type { Asker, SignatureQuestions } from '../confirmations/askForSignature';
import { canonicalAddress } from '../keyring/addresses';
import type { Keyring } from '../keyring/keyring';
import { isSignatureMethod, splitSignParams } from '../pages/evmRequests';
import { readSiteOrder } from '../pages/siteOrder';
import { toPageError } from '../pages/toPageError';
import type { Transactions } from '../transactions/transactions';
import { accountOnChain, walletConnectMethods } from './namespaces';

interface Areas {
  keyring: Keyring;
  networks: () => Networks;
  signatures: SignatureQuestions;
  transactions: Transactions;
}

export interface SessionRequest {
  /** Decides the network, whatever the wallet shows. */
  chainId: string;
  method: string;
  params: unknown;
  /** In s. */
  expiryTimestamp?: number;
}

export const EXPIRED = 'The request has expired. Is the clock of the phone right?';

/** The protocol's own codes. */
const codes: Readonly<Record<string, number>> = {
  [REJECTED]: 5000,
  [UNKNOWN_CHAIN]: 5100,
  [NOT_SUPPORTED]: 5101,
  [NOT_CONNECTED]: 5103,
  [EXPIRED]: 8000,
};

export function toSessionError(error: unknown): { code: number; message: string } {
  const { code, message } = toPageError(error);
  return { code: codes[message] ?? code, message };
}

/** Does what the dApp of a session asks for, with the accounts and on the chains of this session only. */
export function createSessionRequests({ keyring, networks, signatures, transactions }: Areas) {
  return async (asker: Asker, session: WalletConnectSessionRecord, request: SessionRequest): Promise<unknown> => {
    const { chainId, method, params, expiryTimestamp = Infinity } = request;
    const hash = transactions.findHash(asker);
    if (hash !== undefined) return hash;
    // While the phone's clock is ahead that is every request, and the dApp would wait for nothing.
    if (expiryTimestamp * 1000 <= Date.now()) throw new Error(EXPIRED);
    const maps = networks().maps.get();
    const chain = findWalletConnectChain(maps.chainInfoMap, chainId);
    if (!chain) throw new Error(UNKNOWN_CHAIN);
    const accountFor = (address: unknown) => accountOnChain(session, keyring.accounts.get(), chainId, address);

    if (chainId.startsWith('eip155:') && walletConnectMethods.eip155.includes(method)) {
      const list: unknown[] = Array.isArray(params) ? params : [];
      if (isSignatureMethod(method)) {
        const [address, data] = splitSignParams(method, list);
        return signatures.evmMessage(asker, accountFor(address), method, data);
      }
      if (!chain.evmInfo) throw new Error(UNKNOWN_CHAIN);
      const order = readSiteOrder(maps, { ...chain, evmInfo: chain.evmInfo }, list[0], accountFor);
      return transactions.submitForSite(order, asker);
    }

    const { address, message, transactionPayload } = isRecord(params) ? params : {};
    if (chainId.startsWith('polkadot:') && method === 'polkadot_signMessage') {
      const account = accountFor(address);
      if (typeof message !== 'string') throw new Error('The message is not text');
      const { signature } = await signatures.substrateMessage(asker, account, account.address, message);
      return { signature };
    }
    if (chainId.startsWith('polkadot:') && method === 'polkadot_signTransaction') {
      const account = accountFor(address);
      const payload = (isRecord(transactionPayload) ? transactionPayload : {}) as Partial<SignerPayloadJSON>;
      if (payload.genesisHash !== chain.substrateInfo?.genesisHash) throw new Error(UNKNOWN_CHAIN);
      if (canonicalAddress(String(payload.address)) !== account.address) throw new Error(NOT_CONNECTED);
      const { signature } = await signatures.substrateTransaction(asker, account, payload as SignerPayloadJSON);
      return { signature };
    }
    throw new Error(NOT_SUPPORTED);
  };
}

export type AnswerSessionRequest = ReturnType<typeof createSessionRequests>;
