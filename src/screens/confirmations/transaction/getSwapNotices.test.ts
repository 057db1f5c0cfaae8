import { SwapStepType } from '@/base/enums/swap';
import type { SwapTxData } from '@/core/messages/records/swap';
import { getSwapNotices } from './getSwapNotices';

test.each([
  ['61 seconds', 61, [], false, [/^Swapping via &lt;b can take up to 2 minutes/]],
  ['a minute', 60, [], false, [/up to 1 minutes/]],
  ['no time, with a step to another chain', undefined, [SwapStepType.XCM], false, [/has been updated/]],
  ['a quote that is over', 61, [SwapStepType.XCM], true, [/^Swap quote expired/]],
])('a swap that takes %s', (_, estimatedArrivalTime, types, isExpired, expected) => {
  const data = {
    quote: { estimatedArrivalTime },
    process: { steps: types.map((type) => ({ type })) },
    provider: { name: '<b' },
  } as unknown as SwapTxData;
  expect(getSwapNotices(data, isExpired)).toEqual(expected.map((text) => expect.stringMatching(text)));
});
