import { createNetworks, type Networks } from '../chains/networks';
import type { Connections } from '../connections/connections';
import type { ChainLink } from '../connections/openLink';
import type { StoredAccount } from '../keyring/account';
import type { Keyring } from '../keyring/keyring';
import { constant } from '../state/observable';
import type { Records } from '../storage/records';
import { createBalanceHandlers } from './balanceHandlers';
import type { BalanceArea } from './balances';
import { watchHoldings } from './watchHoldings';

jest.mock('./watchHoldings', () => ({ watchHoldings: jest.fn() }));

const networks: Networks = createNetworks({ get: () => null } as Partial<Records> as Records);
const handlers = createBalanceHandlers({
  networks: () => networks,
  connections: () => ({ use: async () => ({}) as ChainLink }) as Partial<Connections> as Connections,
  balances: () => ({}) as BalanceArea,
  keyring: { accounts: constant<readonly StoredAccount[]>([]) } as Partial<Keyring> as Keyring,
});
const request = { address: '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266', networkKey: 'ethereum' };

test('a balance that the chain cannot tell is an error, not zero', async () => {
  const answer = (free: bigint | null) =>
    jest.mocked(watchHoldings).mockImplementationOnce((_link, _chain, [holding], tell) => {
      setTimeout(() => tell(new Map([[holding!, free === null ? null : { free, locked: 0n }]])));
      return { refresh: async () => undefined, stop: () => undefined };
    });
  answer(0n);
  expect(await handlers['pri(freeBalance.get)'](request)).toEqual({ value: '0', symbol: 'ETH', decimals: 18 });
  answer(null);
  await expect(handlers['pri(freeBalance.get)'](request)).rejects.toThrow('cannot be read');
});
