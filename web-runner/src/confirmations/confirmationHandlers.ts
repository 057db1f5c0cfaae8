import { cutLongText } from '@/base/cutLongText';
import type { CompletableKind } from '@/core/messages/records/confirmationKinds';
import type { ConfirmationAnswer, ConfirmationKind, SigningRequest } from '@/core/messages/records/confirmations';
import type { Keyring } from '../keyring/keyring';
import { derive } from '../state/observable';
import type { AreaHandlers } from '../transport/call';
import { feed } from '../transport/feed';
import type { Queue } from './queue';

/** Answers under these kinds are understood as those of the kinds that are queued. */
const queuedKinds: Record<CompletableKind, ConfirmationKind> = {
  addNetworkRequest: 'addNetworkRequest',
  addTokenRequest: 'addTokenRequest',
  switchNetworkRequest: 'switchNetworkRequest',
  evmSignatureRequest: 'evmSignatureRequest',
  evmSendTransactionRequest: 'evmSendTransactionRequest',
  evmSignatureRequestExternal: 'evmSignatureRequest',
  evmSendTransactionRequestExternal: 'evmSendTransactionRequest',
};

const isHex = (value: unknown): value is string => typeof value === 'string' && /^0x/i.test(value);

/**
 * The signature of another device. Screens that have none say "0x"; where one is due that is a signature that does not
 * fit, never a reason to sign here.
 */
function signatureIn(kind: string, { payload, signature }: ConfirmationAnswer): string | undefined {
  if (isHex(payload)) return payload;
  if (kind.endsWith('External')) return signature || '0x';
  return signature === '0x' ? undefined : signature;
}

/** With as much of a transaction as the popup draws: a runtime upgrade would hold the app for a while. */
function shorten({ request: { payload }, ...rest }: SigningRequest): SigningRequest {
  return {
    ...rest,
    request: { payload: 'method' in payload ? { ...payload, method: cutLongText(payload.method) } : payload },
  };
}

/** The feeds of the confirmation popup, and its answers to what is to be signed, sent or added. */
export function createConfirmationHandlers(queue: Queue, keyring: Keyring) {
  async function complete(kind: ConfirmationKind, { id, isApproved }: ConfirmationAnswer, signature?: string) {
    if (!isApproved) queue.refuse(kind, id);
    else await queue.approve(kind, id, { signature });
    return true;
  }

  return {
    'pri(authorize.requestsV2)': feed(queue.listOf('authorizeRequest')),
    'pri(metadata.requests)': feed(queue.listOf('metadataRequest')),
    'pri(signing.requests)': feed(derive(queue.listOf('signingRequest'), (requests) => requests.map(shorten))),
    'pri(walletConnect.requests.connect.subscribe)': feed(queue.listOf('connectWCRequest')),
    'pri(confirmations.subscribe)': feed(queue.confirmations),
    'pri(confirmationsBitcoin.subscribe)': feed(queue.bitcoinConfirmations),
    'pri(transactions.subscribe)': feed(queue.transactions),

    'pri(signing.approve.passwordV2)': async ({ id }) => {
      await queue.approve('signingRequest', id);
      return true;
    },
    'pri(signing.approve.password)': async ({ id, password, savePass }) => {
      const wasLocked = keyring.state.get().isLocked;
      keyring.unlock(password);
      try {
        await queue.approve('signingRequest', id);
      } finally {
        if (wasLocked && !savePass) keyring.lock();
      }
      return true;
    },
    'pri(signing.approve.signature)': async ({ id, signature }) => {
      if (!isHex(signature) || signature.length <= 2) throw new Error('The signature is empty');
      await queue.approve('signingRequest', id, { signature });
      return true;
    },
    'pri(signing.cancel)': ({ id }) => {
      queue.refuse('signingRequest', id);
      return true;
    },
    'pri(metadata.approve)': async ({ id }) => {
      await queue.approve('metadataRequest', id);
      return true;
    },
    'pri(metadata.reject)': ({ id }) => {
      queue.refuse('metadataRequest', id);
      return true;
    },
    'pri(confirmations.complete)': (request) => {
      const [[kind, answer] = []] = Object.entries(request) as [CompletableKind, ConfirmationAnswer][];
      if (!kind || !answer || !Object.hasOwn(queuedKinds, kind)) throw new Error('The answer names no request');
      return complete(queuedKinds[kind], answer, signatureIn(kind, answer));
    },
    'pri(confirmationsBitcoin.complete)': ({ bitcoinSendTransactionRequest: answer }) =>
      complete('bitcoinSendTransactionRequest', answer, signatureIn('bitcoinSendTransactionRequest', answer)),
  } satisfies Partial<AreaHandlers>;
}
