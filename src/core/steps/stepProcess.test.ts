/*
 * Runs the same cases against the earning and the swap reducer, which come from one factory and
 * differ in their types and first state. Each case is a list of actions folded over the first
 * state, and then the current step and the statuses in order of step id are compared.
 */
import type { TransactionResponse } from '@/core/messages/records/transactions';
import { DEFAULT_YIELD_PROCESS, earningReducer } from './earningProcess';
import type { StepAction, StepProcessState } from './stepProcess';
import { DEFAULT_SWAP_PROCESS, swapReducer } from './swapProcess';

/**
 * Ids equal the index, as the reducer expects. The fee is not part of what makes two plans the
 * same.
 */
const plan = (types: string[], fee = 'fee') =>
  ({
    type: 'STEP_CREATE',
    payload: {
      steps: types.map((type, id) => ({ id, name: type, type })),
      feeStructure: types.map(() => fee),
    },
  }) as const;
const threeSteps = plan(['DEFAULT', 'XCM', 'JOIN']);
const reply: TransactionResponse = { id: 'tx', errors: [], warnings: [] };
const error = { message: 'No' };
const submit = { type: 'STEP_SUBMIT' } as const;
const pass = { type: 'STEP_COMPLETE', payload: true } as const;
const complete = { type: 'STEP_COMPLETE', payload: reply } as const;
const fail = { type: 'STEP_ERROR', payload: error } as const;
const rollback = { type: 'STEP_ERROR_ROLLBACK', payload: error } as const;

describe.each([
  ['earning', earningReducer, DEFAULT_YIELD_PROCESS],
  ['swap', swapReducer, DEFAULT_SWAP_PROCESS],
])('%s', (_, reducer, initialState) => {
  // The two reducers have step and fee types of their own; the cast lets one table serve both.
  const next = reducer as unknown as (state: StepProcessState, action: StepAction) => StepProcessState;
  const run = (...actions: StepAction[]) => actions.reduce(next, initialState);
  const statuses = ({ stepResults }: StepProcessState) => Object.values(stepResults).map(({ status }) => status);

  // A completed step moves on but leaves the next one QUEUED until it is submitted. On step 0 a
  // rollback has nowhere to go, so the step is PROCESSING again. On the last step, index 2,
  // completing stays at 2. A shorter plan leaves the entry of id 2 in place, hence three statuses
  // for two steps.
  test.each<[string, StepAction[], number, string[]]>([
    ['a new plan', [threeSteps], 0, ['PROCESSING', 'QUEUED', 'QUEUED']],
    ['a press', [threeSteps, submit], 0, ['SUBMITTING', 'QUEUED', 'QUEUED']],
    ['a valid form', [threeSteps, submit, pass], 1, ['SUCCESS', 'QUEUED', 'QUEUED']],
    ['a refused form', [threeSteps, submit, rollback], 0, ['PROCESSING', 'QUEUED', 'QUEUED']],
    ['the first sent step', [threeSteps, submit, pass, submit, complete], 2, ['SUCCESS', 'SUCCESS', 'QUEUED']],
    ['a failure', [threeSteps, pass, complete, submit, fail], 2, ['SUCCESS', 'SUCCESS', 'ERROR']],
    ['a way back', [threeSteps, pass, complete, submit, rollback], 1, ['SUCCESS', 'PROCESSING', 'QUEUED']],
    ['the last step', [threeSteps, pass, complete, complete], 2, ['SUCCESS', 'SUCCESS', 'SUCCESS']],
    ['a longer plan', [plan(['DEFAULT', 'JOIN']), threeSteps], 0, ['PROCESSING', 'QUEUED', 'QUEUED']],
    ['a shorter plan', [threeSteps, plan(['DEFAULT', 'JOIN'])], 0, ['PROCESSING', 'QUEUED', 'QUEUED']],
  ])('%s', (_name, actions, currentStep, expected) => {
    const state = run(...actions);
    expect([state.currentStep, statuses(state)]).toEqual([currentStep, expected]);
  });

  test('a way back keeps the answer of the step before and the error of the failed one', () => {
    // The rollback happens on step 2: that step takes the error and is QUEUED, while step 1
    // changes its status only and so keeps `reply`.
    const { stepResults } = run(threeSteps, pass, complete, rollback);
    expect([stepResults[1]?.result, stepResults[2]?.result]).toEqual([reply, error]);
  });

  test('new fees for the same steps change no status', () => {
    // Step 0 is SUBMITTING here, so a plan that reset it to PROCESSING would show.
    const state = run(threeSteps, submit);
    const { feeStructure, stepResults } = next(state, plan(['DEFAULT', 'XCM', 'JOIN'], 'higher'));
    expect(feeStructure).toEqual(['higher', 'higher', 'higher']);
    expect(stepResults).toEqual(state.stepResults);
  });

  test('a fresh start shares nothing with the constant', () => {
    const fresh = run(threeSteps, submit, { type: 'INIT' });
    expect(fresh).toEqual(initialState);
    // Pushing into the fresh list would change the constant too if INIT returned it without a deep
    // copy.
    fresh.steps.push({ id: 0, name: '', type: '' });
    expect(initialState.steps).toEqual([]);
  });

  test('refuses other actions', () => {
    expect(() => run({ type: 'RESET' } as never)).toThrow("Can't handle action");
  });
});
