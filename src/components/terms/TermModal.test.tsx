import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { PhoneScreen } from '@/components/testing/PhoneScreen';
import * as alert from '@/platform/alert';
import * as links from '@/platform/links';
import { TermModal } from './TermModal';

const scrollTo = (y: number) =>
  fireEvent.scroll(screen.getByTestId('terms'), {
    nativeEvent: { contentOffset: { y }, contentSize: { height: 1000 }, layoutMeasurement: { height: 400 } },
  });

test('only a user who has read to the end and agrees can go on', async () => {
  const onAccept = jest.fn();
  const showAlert = jest.spyOn(alert, 'showAlert').mockImplementation();
  const openLink = jest.spyOn(links, 'openLink').mockResolvedValue(true);
  const user = userEvent.setup();
  await render(
    <PhoneScreen>
      <TermModal
        modalVisible
        setVisible={() => undefined}
        onPressAcceptBtn={onAccept}
        title="Terms"
        content={'#### **One**\n\n[Write](mailto:a@b.example) or [not](javascript:alert(1))'}
        checkboxLabel="I agree"
      />
    </PhoneScreen>,
  );
  const next = () => screen.getByRole('button', { name: 'Continue' });

  await user.press(screen.getByText('Write'));
  await user.press(screen.getByText('not'));
  expect(openLink.mock.calls).toEqual([['mailto:a@b.example']]);

  expect(next()).toBeDisabled();
  await act(() => scrollTo(580));
  await user.press(next());
  expect(showAlert).toHaveBeenCalled();
  await user.press(screen.getByText('I agree'));
  await act(() => scrollTo(570));
  expect(next()).toBeDisabled();
  await act(() => scrollTo(600));
  await user.press(next());
  expect(onAccept).toHaveBeenCalledTimes(1);
});
