interface Wallet {
  accounts: { get: () => Promise<{ address: string }[]> };
  signer: { signRaw: (raw: { address: string; data: string; type: 'bytes' }) => Promise<{ signature: string }> };
}

/** Uses the entry that wallets make in the page, without a library. */
export function findSubstrateWallet(site: string): Promise<Wallet> {
  const wallet = window.injectedWeb3?.['quillet-js'] as { enable: (name: string) => Promise<Wallet> };
  return wallet.enable(site);
}
