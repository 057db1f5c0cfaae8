/** Whether a WalletConnect peer asks, and not a page of the browser: the request's id shows it. */
export const isWalletConnectRequest = (id: string | undefined): boolean => id?.split('.', 1)[0] === 'wallet-connect';
