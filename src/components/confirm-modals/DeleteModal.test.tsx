/*
 * Tests `DeleteModal` together with `useConfirmModal`, as a screen would use them: a question is
 * asked, then answered by the button, the back button or a link. The platform modules are mocked
 * so that the tests can call the handlers that the sheet registered. Fake timers make the delay
 * before the deletion exact.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useEffect } from 'react';
import { PhoneScreen } from '@/components/testing/PhoneScreen';
import { onBackButton } from '@/platform/back-button';
import { onLink } from '@/platform/links';
import { DeleteModal, type DeleteModalProps } from './DeleteModal';
import { useConfirmModal } from './useConfirmModal';

jest.mock('@/platform/platform-name', () => ({ platformName: 'android' }));
jest.mock('@/platform/back-button', () => ({ onBackButton: jest.fn() }));
jest.mock('@/platform/links', () => ({ onLink: jest.fn(() => () => undefined) }));

const remove = jest.fn<void, []>();
/**
 * The hook's result from the latest render. Tests read it at the moment of each call rather than
 * keep a copy.
 */
let confirmation: ReturnType<typeof useConfirmModal>;

function Screen(props: Partial<DeleteModalProps>) {
  const latest = useConfirmModal(remove);
  // Without a dependency list this runs after every render, which keeps `confirmation` current.
  useEffect(() => {
    confirmation = latest;
  });
  // `onPress` is what asks the question and is no prop of the sheet; the rest fits it. A test's
  // own props come after these and replace them.
  const { onPress: _, ...sheet } = latest;
  return (
    <PhoneScreen>
      <DeleteModal title="Delete this account?" message="It can't be undone" {...sheet} {...props} />
    </PhoneScreen>
  );
}

/** "yes", or why not. */
async function ask(): Promise<{ answer: Promise<string> }> {
  let answer = Promise.resolve('');
  await act(async () => {
    // Handling the rejection right here turns a refusal into plain text and leaves no promise
    // rejected without a handler.
    answer = confirmation.onPress().then(
      () => 'yes',
      (error: Error) => error.message,
    );
  });
  // The promise is wrapped in an object because an async function waits for a promise that it
  // returns: `ask` would then not finish until the question was answered.
  return { answer };
}
const isShown = () => screen.queryByText('Delete this account?') !== null;
const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

/**
 * The handler registered last belongs to the sheet as it is now.
 */
const pressBack = () => act(async () => void jest.mocked(onBackButton).mock.lastCall?.[0]());

beforeEach(() => {
  jest.clearAllMocks();
  jest.useFakeTimers();
  // `clearAllMocks` forgets calls but gives no return value; the sheet needs a function to
  // unsubscribe with.
  jest.mocked(onBackButton).mockReturnValue(() => undefined);
});
afterEach(() => jest.useRealTimers());

test('however often the buttons are tapped, it deletes once for each time that the sheet was shown', async () => {
  await render(<Screen />);
  for (const showing of [1, 2]) {
    // The second call finds the question pending and gets the same promise, so one confirmation
    // answers both.
    const answers = [await ask(), await ask()];
    await act(async () => {
      // Both taps reach the button before it leaves the screen.
      confirmation.onCompleteModal();
      confirmation.onCompleteModal();
    });
    expect(isShown()).toBe(false);
    expect(await Promise.all(answers.map(({ answer }) => answer))).toEqual(['yes', 'yes']);
    // The deletion waits 300 ms. After 299 the count is still that of the round before: 0 in the
    // first, 1 in the second. The further 1000 ms would also reveal a second deletion from the
    // double tap.
    await wait(299);
    expect(remove).toHaveBeenCalledTimes(showing - 1);
    await wait(1000);
    expect(remove).toHaveBeenCalledTimes(showing);
  }
});

test('back declines once and closes; the next question is a new one', async () => {
  // The mock counts the calls and still declines for real; otherwise the first answer would never
  // come.
  const onCancelModal = jest.fn(() => confirmation.onCancelModal());
  await render(<Screen onCancelModal={onCancelModal} />);
  const first = await ask();
  await pressBack();
  expect(await first.answer).toBe('User cancel request');
  expect(onCancelModal).toHaveBeenCalledTimes(1);
  expect(isShown()).toBe(false);

  const second = await ask();
  await fireEvent.press(screen.getByText('Delete'));
  expect(await second.answer).toBe('yes');
});

test('a screen can show the sheet by itself', async () => {
  await render(<Screen />);
  // No promise is pending here, yet the button still starts the deletion after its delay.
  await act(async () => confirmation.setVisible(true));
  await fireEvent.press(screen.getByText('Delete'));
  await wait(300);
  expect(remove).toHaveBeenCalledTimes(1);
});

test('a busy button takes no presses, but the sheet can be dismissed', async () => {
  const onCompleteModal = jest.fn();
  await render(<Screen loading buttonTitle="Forget" onCompleteModal={onCompleteModal} />);
  await ask();
  await fireEvent.press(screen.getByText('Forget'));
  expect(onCompleteModal).not.toHaveBeenCalled();
  await pressBack();
  expect(isShown()).toBe(false);
});

test('a link that reaches the app does not decline a question that is not shown', async () => {
  const onCancelModal = jest.fn();
  await render(<Screen onCancelModal={onCancelModal} />);
  // The sheet listens for links while hidden, so this call reaches it; its check of `visible` must
  // stop the report.
  await act(async () => jest.mocked(onLink).mock.lastCall?.[0]('orvantic://home'));
  expect(onCancelModal).not.toHaveBeenCalled();
  await ask();
  await act(async () => jest.mocked(onLink).mock.lastCall?.[0]('orvantic://home'));
  expect(onCancelModal).toHaveBeenCalledTimes(1);
});
