/** Null for a URI with which a pairing can start (wc:TOPIC@VERSION?…), else what to tell the user. */
export function validWalletConnectUri(uri: string): string | null {
  const [, protocol, topic, version] = /^([^:]*):([^@]*)@(\d+)/.exec(uri) ?? [];
  if (version === '1') return 'Failed to connect. Please use Wallet Connect v2 on dApp';
  return protocol === 'wc' && topic && version ? null : 'Invalid uri';
}

export const isValidUri = (uri: string): boolean => validWalletConnectUri(uri) === null;
