import * as util from '@polkadot/util';
import * as utilCrypto from '@polkadot/util-crypto';

declare global {
  var enginePackages: Record<string, unknown>;
}

/** What the site's other scripts take from this one, since it must exist once or is large. The build has the same list. */
globalThis.enginePackages = { '@polkadot/util': util, '@polkadot/util-crypto': utilCrypto };
