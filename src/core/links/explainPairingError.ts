import { i18n } from '@/i18n/i18n';

/** What to tell the user when a dApp's link has led to no connection. */
export function explainPairingError({ message }: Error): string {
  const { connectionAlreadyExist, connectionLinkExpired, failToAddConnection } = i18n.errorMessage;
  if (message.includes('Pairing already exists')) return connectionAlreadyExist;
  // Links live for five minutes.
  return message.includes('expired') ? connectionLinkExpired : failToAddConnection;
}
