import { act, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { Text } from 'react-native';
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

test('back closes all open sheets without a back action of their own, each once, and leaves closed ones alone', async () => {
  const plain = { name: 'plain', setVisible: jest.fn(), onChangeModalVisible: jest.fn() };
  const own = { name: 'own', setVisible: jest.fn(), onBackButtonPress: jest.fn() };
  const closed = { name: 'closed', modalVisible: false, setVisible: jest.fn(), onBackButtonPress: jest.fn() };
  await render(<Sheets sheets={[own, closed, plain]} />);

  await pressBack();

  expect(plain.setVisible.mock.calls).toEqual([[false]]);
  expect(plain.onChangeModalVisible).toHaveBeenCalledTimes(1);
  expect(own.onBackButtonPress).toHaveBeenCalledTimes(1);
  expect(own.setVisible).not.toHaveBeenCalled();
  expect(closed.onBackButtonPress).not.toHaveBeenCalled();
  expect(closed.setVisible).not.toHaveBeenCalled();
});

test('no sheet shows above the lock screen, whatever requests and events say, and it comes back afterwards', async () => {
  const sheets = [{ name: 'secret' }];
  const show = (guard: Partial<ModalGuard>) => screen.rerender(<Sheets sheets={sheets} guard={guard} />);
  await render(<Sheets sheets={sheets} />);
  expect(screen.getByText('secret')).toBeOnTheScreen();

  await show({ requestCount: 1 });
  expect(screen.queryByText('secret')).toBeNull();
  await show({ isLocked: true, requestCount: 1 });
  await show({ isLocked: true, requestCount: 0 });
  await act(async () => deviceEvents.emit(FORCE_HIDDEN_EVENT, false));
  expect(screen.queryByText('secret')).toBeNull();

  await show({});
  expect(screen.getByText('secret')).toBeOnTheScreen();
  await act(async () => deviceEvents.emit(FORCE_HIDDEN_EVENT, true));
  expect(screen.queryByText('secret')).toBeNull();
});

test('back on a first-generation sheet leaves the sheets beneath it open', async () => {
  const beneath = { name: 'beneath', setVisible: jest.fn() };
  await render(<Sheets sheets={[beneath, { name: 'old', isUseModalV2: false }]} />);
  await pressBack();
  expect(beneath.setVisible).not.toHaveBeenCalled();
});

test.each([
  [undefined, false],
  [false, true],
])('a first-generation sheet with isUseForceHidden %s while a request waits', async (isUseForceHidden, isShown) => {
  const old = { name: 'old', isUseModalV2: false as const, isUseForceHidden };
  await render(<Sheets sheets={[old]} guard={{ requestCount: 1 }} />);
  expect(screen.queryAllByText('old')).toHaveLength(isShown ? 1 : 0);
});
