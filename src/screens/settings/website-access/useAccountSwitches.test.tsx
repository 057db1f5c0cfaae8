/*
 * Follows one switch through a failed request, a successful one and the arrival of a new record.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { AuthUrlInfo } from '@/core/messages/records/pages';
import { changeAuthorizationPerAccount } from '@/core/messages/requests';
import { useAccountSwitches } from './useAccountSwitches';

// Replaces the requests with automatic mocks, so each flip gets the answer queued just before it.
jest.mock('@/core/messages/requests');
const request = jest.mocked(changeAuthorizationPerAccount);

const makeSite = (isConnected: boolean) => ({ id: 'shop.example', isAllowedMap: { Ada: isConnected } }) as unknown;

test('a flipped switch waits at its new place for the next record, or goes back after a failure', async () => {
  const { result, rerender } = await renderHook((site: unknown) => useAccountSwitches(site as AuthUrlInfo), {
    initialProps: makeSite(false),
  });
  const look = () => [result.current.isOn('Ada'), result.current.isPending('Ada')];
  expect(look()).toEqual([false, false]);

  request.mockRejectedValueOnce(new Error('The engine is not there'));
  // Awaiting act lets the rejection reach the hook's catch before the switch is looked at.
  await act(() => result.current.flip('Ada'));
  expect(look()).toEqual([false, false]);

  request.mockResolvedValueOnce(true);
  await act(() => result.current.flip('Ada'));
  // True is asked for again, since the failed flip left the record's false in force.
  expect(request).toHaveBeenLastCalledWith('Ada', true, 'shop.example');
  expect(look()).toEqual([true, true]);
  // A new record object is what ends the waiting; the request's success alone did not.
  await rerender(makeSite(true));
  expect(look()).toEqual([true, false]);
});
