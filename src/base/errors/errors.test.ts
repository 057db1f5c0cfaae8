import { SwapErrorType } from '@/base/enums/swap';
import { SwapError } from './SwapError';

test('a swap error takes the message of its type, unless it gets one', () => {
  expect(new SwapError(SwapErrorType.QUOTE_TIMEOUT, '').message).toBe('Quote timeout');
  expect(new SwapError(SwapErrorType.QUOTE_TIMEOUT, 'Too late').message).toBe('Too late');
});

test('only name, message and code travel', () => {
  const error = new SwapError(SwapErrorType.INVALID_RECIPIENT, undefined, { secret: 1 });
  expect(error).toMatchObject({ errorType: 'INVALID_RECIPIENT', data: { secret: 1 } });
  expect(JSON.parse(JSON.stringify(error))).toEqual({ name: 'Error', message: 'Invalid recipient' });
});
