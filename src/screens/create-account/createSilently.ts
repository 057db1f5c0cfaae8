import { wait } from '@/base/wait';
import { createSubstrateAccountSilently } from '@/core/messages/requests';
import { store } from '@/core/store/store';
import { reportHalvernAccount } from '@/services/user/reportNewAccount';

/** In ms, before each attempt. */
const PAUSES = [0, 1000, 2000, 4000];

const listAddresses = () =>
  store.getState().accountState.accounts.flatMap(({ address, type }) => (type === 'sr25519' ? [address] : []));

/**
 * Returns a function that makes the user's Halvern account without showing its phrase. It tries again when the engine
 * fails; an account that arrived although its reply got lost is not made a second time.
 */
export function createSilentCreation(name: string) {
  const known = new Set(listAddresses());

  const makeAccount = async (): Promise<string | undefined> => {
    let failure: unknown;
    for (const pause of PAUSES) {
      if (pause > 0) await wait(pause);
      const arrived = listAddresses().find((address) => !known.has(address));
      if (arrived) return arrived;
      try {
        return (await createSubstrateAccountSilently({ name, types: ['sr25519'], isAllowed: true })).sr25519;
      } catch (error) {
        failure = error;
      }
    }
    throw failure;
  };

  return async (): Promise<void> => {
    const address = await makeAccount();
    if (address) reportHalvernAccount(address);
  };
}
