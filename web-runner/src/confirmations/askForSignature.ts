import { NOT_CONNECTED } from '@/base/errors/pageErrors';
import { checkReadable } from '@/base/siteLimits';
import type { EvmSignatureMethod, SignerPayloadJSON, SignerPayloadRaw } from '@/core/messages/records/confirmations';
import type { StoredAccount } from '../keyring/account';
import type { SubstrateKeyType } from '../keyring/keyPairs';
import type { Keyring } from '../keyring/keyring';
import type { SubstrateSignable } from '../signing/substrateSigning';
import type { Queue } from './queue';

/** Who asks from outside the wallet: a page, or a dApp at the other end of a connection. */
export interface Asker {
  url: string;
  /** The topic of a dApp's connection: its `url` is only a claim. */
  topic?: string;
  /** Only where the request has to keep the id that the other side gave it. */
  id?: string;
  /** It outlives the engine: a request that a restart has left without an answer comes again under it. */
  requestId: string;
  /** Receives the function that withdraws the question. */
  onCancel: (withdraw: () => void) => void;
}

const isSubstrateType = (type: StoredAccount['type']): type is SubstrateKeyType =>
  type === 'sr25519' || type === 'ed25519' || type === 'ecdsa';

/**
 * Asks the user for the signatures that others want. Whether they may use the account has been decided before. What the
 * user is shown is made of what will be signed, never of the asker's own words.
 */
export function createSignatureQuestions(queue: Queue, keyring: Keyring) {
  async function askSubstrate(
    { url, topic, id: ownId, onCancel }: Asker,
    { address, type }: StoredAccount,
    read: (codec: typeof import('../substrate/substrateCodec')) => {
      signable: SubstrateSignable;
      payload: SignerPayloadRaw | SignerPayloadJSON;
    },
  ): Promise<{ id: string; signature: string }> {
    // An EVM account would sign bytes that the asker can shape into a payment on an EVM network.
    if (!isSubstrateType(type)) throw new Error(NOT_CONNECTED);
    const codec = await import('../substrate/substrateCodec');
    const { signable, payload } = read(codec);
    const account = keyring.recordOf(address);
    return queue.ask({
      kind: 'signingRequest',
      id: ownId,
      asker: topic,
      record: {
        url,
        isInternal: false,
        account,
        // A long transaction need not travel twice.
        hashPayload: account.isExternal ? signable.hashPayload : '',
        request: { payload },
      },
      approve: ({ signature }, id) => ({
        id,
        signature: signature
          ? codec.checkSubstrateSignature(signable, signature, address)
          : codec.signSubstrate(signable, type, keyring.secretOf(address)),
      }),
      onWithdraw: onCancel,
    });
  }

  return {
    substrateTransaction: (asker: Asker, account: StoredAccount, asked: SignerPayloadJSON) =>
      askSubstrate(asker, account, (codec) => {
        const signable = codec.readSubstratePayload(asked);
        return { signable, payload: signable.payload };
      }),

    /** `address`: as the asker writes it. */
    substrateMessage: (asker: Asker, account: StoredAccount, address: string, data: string) =>
      askSubstrate(asker, account, (codec) => {
        checkReadable(data);
        return { signable: codec.readSubstrateMessage(data), payload: { address, data, type: 'bytes' } };
      }),

    async evmMessage(asker: Asker, account: StoredAccount, method: EvmSignatureMethod, data: unknown): Promise<string> {
      const { address, type } = account;
      if (type !== 'ethereum') throw new Error(NOT_CONNECTED);
      checkReadable(data);
      const evm = await import('../evm/evm');
      const message = evm.readEvmMessage(method, data);
      const { payload, hashPayload } = message;
      const record = keyring.recordOf(address);
      // A QR signer knows messages with bytes of their own only.
      const canSign = !record.isReadOnly && !record.isHardware && (!record.isExternal || hashPayload !== '');
      return queue.ask({
        kind: 'evmSignatureRequest',
        id: asker.id,
        asker: asker.topic,
        record: {
          url: asker.url,
          isInternal: false,
          payload: { account: record, canSign, hashPayload, type: method, payload },
        },
        approve: ({ signature }) =>
          signature
            ? evm.checkEvmSignature(message, signature, address)
            : evm.signEvmMessage(message, keyring.secretOf(address).secretKey),
        onWithdraw: asker.onCancel,
      });
    },
  };
}

export type SignatureQuestions = ReturnType<typeof createSignatureQuestions>;
