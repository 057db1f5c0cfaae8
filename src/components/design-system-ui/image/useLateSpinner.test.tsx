import { act, renderHook } from '@testing-library/react-native';
import { useEffectEvent, useLayoutEffect } from 'react';
import { useLateSpinner } from './useLateSpinner';

test('a picture that is there before the waiting begins never gets a spinner', async () => {
  jest.useFakeTimers();
  const { result } = await renderHook(() => {
    const spinner = useLateSpinner('cached.png');
    const onLoadEnd = useEffectEvent(spinner.end);
    useLayoutEffect(() => onLoadEnd(), []);
    return spinner;
  });
  await act(() => jest.advanceTimersByTime(1000));
  expect(result.current.isSpinning).toBe(false);
  jest.useRealTimers();
});
