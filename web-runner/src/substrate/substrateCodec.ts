import * as types from '@polkadot/types';
import * as codec from '@polkadot/types-codec';

/**
 * How Substrate chains write what is signed. Import this file with `import()`. The script of the chains' own calls takes
 * these packages from it, so it has to be loaded first; the build has the same list.
 */
Object.assign(globalThis.enginePackages ?? {}, { '@polkadot/types': types, '@polkadot/types-codec': codec });

export { parseSubstratePayload } from '../signing/parseSubstratePayload';
export * from '../signing/substrateSigning';
