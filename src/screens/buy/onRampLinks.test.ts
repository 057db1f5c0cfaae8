/*
 * Checks that the order links carry their values intact, with reserved characters escaped.
 */
import { createBanxaOrder, createCoinbaseOrder, createTransakOrder } from './onRampLinks';

test('orders name coin, chain and address, whatever these hold', async () => {
  await expect(createBanxaOrder('A&B', '0x1', 'ETH')).resolves.toMatch(
    /^https:.*\?coinType=A%26B&blockchain=ETH&walletAddress=0x1&orderType=BUY$/,
  );
  // The pattern starts after the API key, which may therefore be anything.
  await expect(createTransakOrder('DOT', '5G', 'mainnet')).resolves.toMatch(
    /&defaultCryptoCurrency=DOT&networks=mainnet&cryptoCurrencyList=DOT&walletAddress=5G$/,
  );
  // Reading the link back undoes the escaping, so the JSON can be compared as a value.
  const order = new URL(await createCoinbaseOrder('ETH', '0x1', 'ethereum'));
  expect(JSON.parse(order.searchParams.get('destinationWallets') ?? '')).toEqual([
    { address: '0x1', supportedNetworks: ['ethereum'], assets: ['ETH'] },
  ]);
});
