/*
 * Builds the links to order pages. Each function puts coin, address and chain under the query
 * names of one service, and `createLink` escapes names and values: `A&B` becomes `A%26B`. The
 * three arguments are all strings in the same order everywhere, so the compiler would not notice a
 * swap.
 */
import { BANXA_URL, COINBASE_PAY_ID, TRANSAK_API_KEY, TRANSAK_URL } from '@/base/settings';

// The order pages of services that take cards. The wallet's one service needs no order.

const createLink = (page: string, query: Record<string, string>): string =>
  `${page}?${Object.entries(query)
    .map((pair) => pair.map(encodeURIComponent).join('='))
    .join('&')}`;

export const createBanxaOrder = async (coinType: string, walletAddress: string, blockchain: string): Promise<string> =>
  createLink(BANXA_URL, { coinType, blockchain, walletAddress, orderType: 'BUY' });

export const createTransakOrder = async (
  defaultCryptoCurrency: string,
  walletAddress: string,
  networks: string,
): Promise<string> =>
  createLink(TRANSAK_URL, {
    apiKey: TRANSAK_API_KEY,
    defaultCryptoCurrency,
    networks,
    cryptoCurrencyList: defaultCryptoCurrency,
    walletAddress,
  });

/**
 * The wallet travels as JSON, which is escaped as a whole afterwards.
 */
export const createCoinbaseOrder = async (asset: string, address: string, network: string): Promise<string> =>
  createLink('https://pay.coinbase.com/buy/select-asset', {
    appId: COINBASE_PAY_ID,
    destinationWallets: JSON.stringify([{ address, supportedNetworks: [network], assets: [asset] }]),
  });
