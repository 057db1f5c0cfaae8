import { SignClient } from '@walletconnect/sign-client';
import { WALLET_CONNECT_PROJECT_ID, WALLET_CONNECT_RELAY_URL, WEBSITE_URL } from '@/base/settings';
import type { Database } from '../storage/database';
import type { Records } from '../storage/records';
import { createClientStorage } from './clientStorage';
import { limitClient } from './limitClient';
import { createSilentLogger } from './silentLogger';

/**
 * The published client. Its version, 2.21.8, is pinned and must not be raised: it is the last one under the Apache
 * licence, and that of later ones does not fit the wallet.
 */
export async function openClient(records: Records, database: Database) {
  const client = await SignClient.init({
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
    storage: await createClientStorage(records, database),
    signConfig: { disableRequestQueue: true }, // the wallet has its own queue
  });
  limitClient(client);
  return client;
}

export type WalletConnectClient = Awaited<ReturnType<typeof openClient>>;
