import { NOT_CONNECTED } from '@/base/errors/pageErrors';
import type { EvmSignatureMethod, SignerPayloadJSON, SignerPayloadRaw } from '@/core/messages/records/confirmations';
import type { PageSignature } from '@/core/messages/records/pages';
import type { Queue } from '../confirmations/queue';
import type { StoredAccount } from '../keyring/account';
import type { SubstrateKeyType } from '../keyring/keyPairs';
import type { Keyring } from '../keyring/keyring';
import type { SubstrateSignable } from '../signing/substrateSigning';
import type { SiteList } from './sites';

/** Where a request comes from. */
export interface Asker {
  /** The page's address, as the app reports it. */
  url: string;
  onCancel: (cleanUp: () => void) => void;
}

const isSubstrateType = (type: StoredAccount['type']): type is SubstrateKeyType =>
  type === 'sr25519' || type === 'ed25519' || type === 'ecdsa';

/** The signatures that sites ask for. What the user is shown is made of what will be signed, never of the site's own words. */
export function createSiteSigner(queue: Queue, sites: SiteList, keyring: Keyring) {
  /** An EVM account would sign bytes that a site can shape into a payment on an EVM network. */
  function substrateAccount(url: string, address: string): StoredAccount & { type: SubstrateKeyType } {
    const account = sites.accountFor(url, address);
    const { type } = account;
    if (!isSubstrateType(type)) throw new Error(NOT_CONNECTED);
    return { ...account, type };
  }

  async function askSubstrate(
    { url, onCancel }: Asker,
    address: string,
    read: (codec: typeof import('../substrate/substrateCodec')) => {
      signable: SubstrateSignable;
      payload: SignerPayloadRaw | SignerPayloadJSON;
    },
  ): Promise<PageSignature> {
    const account = substrateAccount(url, address);
    const codec = await import('../substrate/substrateCodec');
    const { signable, payload } = read(codec);
    return queue.ask({
      kind: 'signingRequest',
      record: {
        url,
        isInternal: false,
        account: keyring.recordOf(account.address),
        hashPayload: signable.hashPayload,
        request: { payload },
      },
      approve: ({ signature }, id) => ({
        id,
        signature: signature
          ? codec.checkSubstrateSignature(signable, signature, account.address)
          : codec.signSubstrate(signable, account.type, keyring.secretOf(account.address)),
      }),
      onWithdraw: onCancel,
    });
  }

  return {
    signPayload: (asker: Asker, asked: SignerPayloadJSON): Promise<PageSignature> =>
      askSubstrate(asker, asked.address, (codec) => {
        const signable = codec.readSubstratePayload(asked);
        return { signable, payload: signable.payload };
      }),

    signRaw: (asker: Asker, address: string, data: string): Promise<PageSignature> =>
      askSubstrate(asker, address, (codec) => ({
        signable: codec.readSubstrateMessage(data),
        payload: { address, data, type: 'bytes' },
      })),

    async signEvmMessage(
      { url, onCancel }: Asker,
      method: EvmSignatureMethod,
      address: unknown,
      data: unknown,
    ): Promise<string> {
      const account = sites.accountFor(url, address);
      if (account.type !== 'ethereum') throw new Error(NOT_CONNECTED);
      const evm = await import('../evm/evm');
      const message = evm.readEvmMessage(method, data);
      const { payload, hashPayload } = message;
      const record = keyring.recordOf(account.address);
      return queue.ask({
        kind: 'evmSignatureRequest',
        record: {
          url,
          isInternal: false,
          payload: {
            account: record,
            // A QR signer knows messages with bytes of their own only.
            canSign: !record.isReadOnly && !record.isHardware && (!record.isExternal || hashPayload !== ''),
            hashPayload,
            type: method,
            payload,
          },
        },
        approve: ({ signature }) =>
          signature
            ? evm.checkEvmSignature(message, signature, account.address)
            : evm.signEvmMessage(message, keyring.secretOf(account.address).secretKey),
        onWithdraw: onCancel,
      });
    },
  };
}

export type SiteSigner = ReturnType<typeof createSiteSigner>;
