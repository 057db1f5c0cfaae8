import { SignClient } from '@walletconnect/sign-client';
import { WALLET_CONNECT_PROJECT_ID, WALLET_CONNECT_RELAY_URL, WEBSITE_URL } from '@/base/settings';
import type { Records } from '../storage/records';
import { createSilentLogger } from './silentLogger';

/** Before the names of the records in which the client keeps its keys, sessions and open requests. */
const PREFIX = 'walletConnect:';

/** What the client keeps belongs to the wallet: it outlives restarts and travels in the backup. */
function createStorage(records: Records) {
  const getKeys = async () =>
    records
      .keys()
      .filter((key) => key.startsWith(PREFIX))
      .map((key) => key.slice(PREFIX.length));
  const getItem = async <Value>(key: string): Promise<Value | undefined> =>
    JSON.parse(records.get(PREFIX + key) ?? 'null') ?? undefined;
  return {
    getKeys,
    getItem,
    getEntries: async <Value>() =>
      Promise.all((await getKeys()).map(async (key): Promise<[string, Value]> => [key, (await getItem<Value>(key))!])),
    async setItem(key: string, value: unknown) {
      const text = JSON.stringify(value);
      // The client writes much that is as it was.
      if (text !== records.get(PREFIX + key)) void records.commit({ [PREFIX + key]: text });
    },
    async removeItem(key: string) {
      if (records.get(PREFIX + key) !== null) void records.commit({ [PREFIX + key]: null });
    },
  };
}

/**
 * The published client. Its version, 2.21.8, is pinned and must not be raised: it is the last one under the Apache
 * licence, and that of later ones does not fit the wallet.
 */
export const openClient = (records: Records) =>
  SignClient.init({
    relayUrl: WALLET_CONNECT_RELAY_URL,
    projectId: WALLET_CONNECT_PROJECT_ID,
    metadata: {
      name: 'Quillet',
      description: 'A wallet for Substrate chains, EVM chains and Bitcoin',
      url: WEBSITE_URL,
      icons: [`${WEBSITE_URL}/icon-128.png`],
    },
    logger: createSilentLogger() as unknown as 'error',
    telemetryEnabled: false,
    // Typed as a class, though any object with its methods will do.
    // oxlint-disable-next-line typescript/no-unsafe-class-instance-assignment
    storage: createStorage(records),
    signConfig: { disableRequestQueue: true }, // the wallet has its own queue
  });

export type WalletConnectClient = Awaited<ReturnType<typeof openClient>>;
