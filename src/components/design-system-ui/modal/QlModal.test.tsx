import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { Text, TextInput } from 'react-native';
import { PhoneScreen } from '@/components/testing/PhoneScreen';
import { onBackButton } from '@/platform/back-button';
import { deviceEvents } from '@/platform/device-events';
import { FORCE_HIDDEN_EVENT } from './modalEvents';
import { ModalGuardContext, type ModalGuard } from './ModalGuardContext';
import { QlModal } from './QlModal';

jest.mock('@/platform/platform-name', () => ({ platformName: 'android' }));
jest.mock('@/platform/back-button', () => ({ onBackButton: jest.fn() }));

const backHandlers = new Set<() => boolean>();
jest.mocked(onBackButton).mockImplementation((handler) => {
  backHandlers.add(handler);
  return () => backHandlers.delete(handler);
});
const pressBack = () => act(async () => void [...backHandlers].findLast((handler) => handler()));

type SheetProps = Partial<ComponentProps<typeof QlModal>> & { name: string };

function Sheets({ sheets, guard }: { sheets: SheetProps[]; guard?: Partial<ModalGuard> }) {
  return (
    <PhoneScreen>
      <ModalGuardContext value={{ isLocked: false, requestCount: 0, ...guard }}>
        {sheets.map(({ name, ...props }) => (
          <QlModal key={name} isUseModalV2 modalVisible setVisible={jest.fn()} {...props}>
            <Text>{name}</Text>
          </QlModal>
        ))}
      </ModalGuardContext>
    </PhoneScreen>
  );
}

test('back reaches the topmost of the open sheets alone', async () => {
  const beneath = { name: 'beneath', setVisible: jest.fn() };
  const own = { name: 'own', setVisible: jest.fn(), onBackButtonPress: jest.fn() };
  const top = { name: 'top', setVisible: jest.fn(), onChangeModalVisible: jest.fn() };
  const closed = { name: 'closed', modalVisible: false, setVisible: jest.fn(), onBackButtonPress: jest.fn() };
  await render(<Sheets sheets={[beneath, own, top, closed]} />);

  await pressBack();
  expect(top.setVisible.mock.calls).toEqual([[false]]);
  expect(top.onChangeModalVisible).toHaveBeenCalledTimes(1);
  expect(own.onBackButtonPress).not.toHaveBeenCalled();

  await screen.rerender(<Sheets sheets={[beneath, own, { ...top, modalVisible: false }, closed]} />);
  await pressBack();
  expect(own.onBackButtonPress).toHaveBeenCalledTimes(1);
  for (const { setVisible } of [own, beneath, closed]) expect(setVisible).not.toHaveBeenCalled();
  expect(closed.onBackButtonPress).not.toHaveBeenCalled();
});

test('what was typed into a sheet is still there after it gave way', async () => {
  const sheets = [{ name: 'form', footer: <TextInput placeholder="Name" /> }];
  await render(<Sheets sheets={sheets} />);
  await fireEvent.changeText(screen.getByPlaceholderText('Name'), 'Ada');
  const field = screen.getByPlaceholderText('Name');

  await screen.rerender(<Sheets sheets={sheets} guard={{ isLocked: true }} />);
  await waitFor(() => expect(screen.queryByPlaceholderText('Name')).toBeNull());
  await screen.rerender(<Sheets sheets={sheets} />);
  expect(screen.getByPlaceholderText('Name')).toBe(field);
});

test('no sheet shows above the lock screen, whatever requests and events say, and it comes back afterwards', async () => {
  const sheets = [{ name: 'secret' }];
  const show = (guard: Partial<ModalGuard>) => screen.rerender(<Sheets sheets={sheets} guard={guard} />);
  await render(<Sheets sheets={sheets} />);
  expect(screen.getByText('secret')).toBeOnTheScreen();

  await show({ requestCount: 1 });
  await waitFor(() => expect(screen.queryByText('secret')).toBeNull());
  await show({ isLocked: true, requestCount: 1 });
  await show({ isLocked: true, requestCount: 0 });
  await act(async () => deviceEvents.emit(FORCE_HIDDEN_EVENT, false));
  await waitFor(() => expect(screen.queryByText('secret')).toBeNull());

  await show({});
  expect(screen.getByText('secret')).toBeOnTheScreen();
  await act(async () => deviceEvents.emit(FORCE_HIDDEN_EVENT, true));
  await waitFor(() => expect(screen.queryByText('secret')).toBeNull());
});

test('back on a first-generation sheet leaves the sheets beneath it open', async () => {
  const beneath = { name: 'beneath', setVisible: jest.fn() };
  await render(<Sheets sheets={[beneath, { name: 'old', isUseModalV2: false }]} />);
  await pressBack();
  expect(beneath.setVisible).not.toHaveBeenCalled();
});

test.each([
  ['another sheet', {}, 'none'],
  ["the request's own sheet", { isUseForceHidden: false }, 'request'],
  ["the request's own sheet of the second generation", { isUseModalV2: true, isUseForceHidden: false }, 'request'],
  ["the lock screen's own sheet", { isUseForceHidden: false, isAboveLock: true }, 'request and lock'],
])('%s stays in sight through: %s', async (_, props, stays) => {
  const sheets = [{ name: 'old', isUseModalV2: false, ...props } as SheetProps];
  await render(<Sheets sheets={sheets} guard={{ requestCount: 1 }} />);
  expect(screen.queryAllByText('old')).toHaveLength(stays.includes('request') ? 1 : 0);
  await screen.rerender(<Sheets sheets={sheets} guard={{ isLocked: true, requestCount: 1 }} />);
  // A sheet that gives way slides out first.
  await waitFor(() => expect(screen.queryAllByText('old')).toHaveLength(stays.includes('lock') ? 1 : 0));
});
