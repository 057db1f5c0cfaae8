/*
 * Checks which kinds of export an account is offered, by joining the list into one text, so that
 * order and missing kinds are tested too.
 */
import type { WalletAccount } from '@/base/records/accounts';
import { listExportTypes } from './exportTypes';

/**
 * The format of the address decides whether the private key is listed at all.
 */
const evm = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';
const substrate = '5GrwvaEF5zXb26Fz9rcQpDWS57CtERHpNehXCPcNoHGKutQY';

test.each<[string, WalletAccount, string]>([
  ['with a phrase', { address: evm, isMasterAccount: true }, '+seed-phrase +json-file +private-key +qr-code'],
  ['without a phrase', { address: evm }, '-seed-phrase +json-file +private-key +qr-code'],
  ['of another kind of chain', { address: substrate, isMasterAccount: true }, '+seed-phrase +json-file +qr-code'],
  [
    'that signs elsewhere',
    { address: evm, isExternal: true, isMasterAccount: true },
    '-seed-phrase -json-file -private-key -qr-code',
  ],
])('what an account %s gives out', (_, account, offer) => {
  // A possible kind becomes '+qr-code', an impossible one '-qr-code'; a kind that is not listed
  // leaves no trace.
  const shown = listExportTypes(account).map(({ type, isPossible }) => (isPossible ? '+' : '-') + type);
  expect(shown.join(' ')).toBe(offer);
});
