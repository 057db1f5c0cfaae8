import { act, renderHook } from '@testing-library/react-native';
import { useReducer } from 'react';
import { YieldPoolType } from '@/base/enums/earning';
import type { YieldPoolInfo, YieldStep } from '@/core/messages/records/earning';
import { submitJoinYieldPool, validateYieldProcess } from '@/core/messages/requests';
import { DEFAULT_YIELD_PROCESS, earningReducer } from '@/core/steps/earningProcess';
import * as alert from '@/platform/alert';
import { useEarnSteps } from './useEarnSteps';

jest.mock('@/core/messages/requests', () => ({ submitJoinYieldPool: jest.fn(), validateYieldProcess: jest.fn() }));

const steps = ['DEFAULT', 'XCM', 'NOMINATE'].map((type, id) => ({ id, name: type, type })) as YieldStep[];
const plan = earningReducer(DEFAULT_YIELD_PROCESS, { type: 'STEP_CREATE', payload: { steps, feeStructure: [] } });
const pool = { slug: 'pool', type: YieldPoolType.NOMINATION_POOL, metadata: {} } as YieldPoolInfo;
const values = { from: '5Gr', chain: 'kusama', asset: '', value: '5', slug: 'pool', target: '12' };

async function start(joined: YieldPoolInfo | undefined = pool) {
  const explainError = jest.fn();
  const onDone = jest.fn();
  const { result } = await renderHook(() => {
    const [process, dispatch] = useReducer(earningReducer, plan);
    const { submit } = useEarnSteps({ process, dispatch, values, pool: joined, targets: [], explainError, onDone });
    return { process, submit };
  });
  return { result, explainError, onDone, press: () => act(async () => result.current.submit()) };
}

const accepted = (id: string) => ({ id, errors: [], warnings: [] });
const refused = (message: string) => ({ errors: [{ message }], warnings: [] });
const rejected = refused('Rejected by user');

beforeEach(() => {
  jest.resetAllMocks();
  jest.mocked(validateYieldProcess).mockResolvedValue([]);
});

type Reply = ReturnType<typeof accepted> | ReturnType<typeof refused>;

test.each<[string, Reply[], number, string, string[]]>([
  ['a no to the first transaction leads back to the form', [rejected], 0, 'PROCESSING', []],
  ['so does an error', [refused('Unable to send')], 0, 'PROCESSING', ['Unable to send']],
  ['a no to the second one stays there', [accepted('a'), rejected], 2, 'ERROR', []],
  ['so does an error: the first one is sent', [accepted('a'), refused('No')], 2, 'ERROR', ['No']],
  ['a lost connection', [accepted('a'), refused('connection not open on send()')], 2, 'SUBMITTING', []],
  ['the end', [accepted('a'), accepted('b')], 2, 'SUCCESS', []],
])('%s', async (_, replies, currentStep, status, errors) => {
  for (const reply of replies) jest.mocked(submitJoinYieldPool).mockResolvedValueOnce(reply);
  const { result, press, explainError, onDone } = await start();
  await press();
  const { process } = result.current;
  expect([process.currentStep, process.stepResults[currentStep]?.status]).toEqual([currentStep, status]);
  expect(explainError.mock.calls.map(([{ message }]) => message)).toEqual(errors);
  expect(onDone.mock.calls).toEqual(status === 'SUCCESS' ? [['b']] : []);
});

test('fewer validators than there could be are asked about', async () => {
  const showAlert = jest.spyOn(alert, 'showAlert').mockImplementation();
  const { press } = await start({ ...pool, statistic: { maxCandidatePerFarmer: 16 } } as YieldPoolInfo);
  const choose = (index: number) => act(async () => showAlert.mock.lastCall?.[2]?.[index]?.onPress?.());
  await press();
  expect(showAlert.mock.lastCall?.[1]).toContain('continue with 1 validator?');
  await choose(0);
  expect(validateYieldProcess).not.toHaveBeenCalled();
  jest.mocked(submitJoinYieldPool).mockResolvedValue(rejected);
  await press();
  await choose(1);
  expect(validateYieldProcess).toHaveBeenCalledTimes(1);
});
