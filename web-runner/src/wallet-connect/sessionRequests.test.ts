import type { WalletConnectSessionRecord } from '@/core/messages/records/walletConnect';
import type { Asker } from '../confirmations/askForSignature';
import { createSessionRequests } from './sessionRequests';

test('a dApp hears of a payment that has left, though its request has expired by the phone’s clock', async () => {
  const transactions = { findHash: ({ requestId }: Asker) => (requestId === 'paid' ? '0x7' : undefined) };
  const answer = createSessionRequests({ transactions } as Parameters<typeof createSessionRequests>[0]);
  const send = (requestId: string) =>
    answer({ requestId } as Asker, {} as WalletConnectSessionRecord, {
      chainId: 'eip155:1',
      method: 'eth_sendTransaction',
      params: [],
      expiryTimestamp: Date.now() / 1000 - 600,
    });
  await expect(send('paid')).resolves.toBe('0x7');
  await expect(send('new')).rejects.toThrow('expired');
});
