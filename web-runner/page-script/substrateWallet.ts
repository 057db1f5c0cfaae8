/*
 * Offers accounts, metadata and signing to a page, each as a message through the channel. A page
 * first calls `enable`, and gets the wallet object once the site's authorisation has been
 * answered.
 */
import type { MetadataDefinition } from '@/core/messages/records/chains';
import type { SignerPayloadJSON, SignerPayloadRaw } from '@/core/messages/records/confirmations';
import type { PageAccount, PageSignature } from '@/core/messages/records/pages';
import { ask, share } from './channel';

const accountAuthType = 'substrate';
/**
 * Shared by both kinds of signature, so their ids don't repeat within a page. A number is taken
 * when the answer arrives: of two requests, the one answered first gets the lower id.
 */
let count = 0;

/** Pages want a number where the wallet has a text. */
const numbered = ({ signature }: PageSignature) => ({ id: ++count, signature });

/** The entry by which the libraries of Substrate sites know a wallet. */
export function createSubstrateWallet(version: string) {
  // Nothing is sent yet; the subscription starts with the first `subscribe`, and later ones share
  // it.
  const followAccounts = share('pub(accounts.subscribe)', { accountAuthType });
  const wallet = {
    accounts: {
      get: () => ask('pub(accounts.list)', { accountAuthType }),
      subscribe: (listener: (accounts: PageAccount[]) => void) => followAccounts(listener),
    },
    metadata: {
      get: () => ask('pub(metadata.list)', {}),
      provide: (definition: MetadataDefinition) => ask('pub(metadata.provide)', definition),
    },
    signer: {
      signPayload: async (payload: SignerPayloadJSON) => numbered(await ask('pub(sign.payload)', payload)),
      signRaw: async (raw: SignerPayloadRaw) => numbered(await ask('pub(sign.raw)', raw)),
    },
  };
  return {
    version,
    async enable(name?: string) {
      // A refusal makes this reject, so `enable` fails and the page gets no wallet object.
      await ask('pub(site.authorize)', { name: name ?? '', accountAuthType });
      return wallet;
    },
  };
}
