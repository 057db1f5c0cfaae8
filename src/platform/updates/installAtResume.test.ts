import type { AppPhase } from '../app-state/types';
import { Subscribers } from '../subscribers';
import { installAtResume } from './installAtResume';

test('installs once, at the first return after ten minutes in the background', () => {
  jest.useFakeTimers();
  const states = new Subscribers<[AppPhase]>();
  const install = jest.fn();
  installAtResume((listener) => states.add(listener), install);
  const leaveFor = (ms: number) => {
    states.call('background');
    jest.advanceTimersByTime(ms);
    states.call('active');
  };

  leaveFor(599_999);
  jest.advanceTimersByTime(600_000);
  states.call('inactive');
  states.call('active');
  expect(install).not.toHaveBeenCalled();
  leaveFor(600_000);
  leaveFor(600_000);
  expect(install).toHaveBeenCalledTimes(1);
});
