/*
 * Checks how the engine's verdict on a provider's address becomes a message for the user. The
 * request is mocked, so a row of the table is one refusal code with the texts for a new network
 * and for a known one. A rejected request ends as a refusal too, not as an exception.
 */
import type { _CHAIN_VALIDATION_ERROR } from '@/core/messages/records/chains';
import { validateCustomChain } from '@/core/messages/requests';
import { checkProvider } from './checkProvider';

jest.mock('@/core/messages/requests', () => ({ validateCustomChain: jest.fn() }));

const facts = { name: 'Net', symbol: 'NET', decimals: 18 };

// The same code can need two texts; "none" and an absent code both fall through to the general
// one.
test.each<[_CHAIN_VALIDATION_ERROR | undefined, string, string]>([
  ['existedChain', 'This chain has already been added', 'Error validating this provider'],
  ['existedProvider', 'This chain has already been added', 'This provider has already been added'],
  ['connectionFailure', 'Cannot connect to this provider', 'Cannot connect to this provider'],
  ['providerNotSameChain', 'Error validating this provider', 'This provider is not for this network'],
  ['none', 'Error validating this provider', 'Error validating this provider'],
  [undefined, 'Error validating this provider', 'Error validating this provider'],
])('the refusal "%s" of a new network and of a known one', async (error, forNew, forKnown) => {
  jest.mocked(validateCustomChain).mockResolvedValue({ success: false, error, ...facts });
  expect(await checkProvider('wss://a.example')).toMatchObject({ status: 'error', message: forNew });
  expect(await checkProvider('wss://a.example', 'polkadot')).toMatchObject({ status: 'error', message: forKnown });
});

test('an engine that does not answer is a refusal', async () => {
  jest.mocked(validateCustomChain).mockRejectedValue(new Error('Webview is not ready'));
  // There are no `constants` here, since no result came.
  expect(await checkProvider('wss://a.example')).toEqual({
    status: 'error',
    message: 'Error validating this provider',
  });
});
