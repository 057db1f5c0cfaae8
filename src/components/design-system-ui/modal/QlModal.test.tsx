import { act, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { Text, TextInput } from 'react-native';
import { PhoneScreen } from '@/components/testing/PhoneScreen';
import { onBackButton } from '@/platform/back-button';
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

function Sheets({ sheets, isCovered }: { sheets: SheetProps[]; isCovered?: boolean }) {
  return (
    <PhoneScreen isCovered={isCovered}>
      {sheets.map(({ name, ...props }) => (
        <QlModal key={name} isUseModalV2 modalVisible setVisible={jest.fn()} {...props}>
          <Text>{name}</Text>
        </QlModal>
      ))}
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

test('back on a first-generation sheet leaves the sheets beneath it open', async () => {
  const beneath = { name: 'beneath', setVisible: jest.fn() };
  await render(<Sheets sheets={[beneath, { name: 'old', isUseModalV2: false }]} />);
  await pressBack();
  expect(beneath.setVisible).not.toHaveBeenCalled();
});

test('a sheet lies above those that came before, whichever its generation', async () => {
  const sheets: SheetProps[] = [{ name: 'new' }, { name: 'old', isUseModalV2: false }, { name: 'newest' }];
  await render(<Sheets sheets={[]} />);
  for (const count of [1, 2, 3]) await screen.rerender(<Sheets sheets={sheets.slice(0, count)} />);
  const texts = screen.getAllByText(/^(new|old|newest)$/, { includeHiddenElements: true });
  expect(texts.map(({ props }) => String(props['children']))).toEqual(['new', 'old', 'newest']);
});

test('a sheet is out of reach while another layer covers its own, and what was typed into it stays', async () => {
  const sheets = [{ name: 'form', footer: <TextInput placeholder="Name" /> }];
  await render(<Sheets sheets={sheets} />);
  const field = screen.getByPlaceholderText('Name');
  await screen.rerender(<Sheets sheets={sheets} isCovered />);
  expect(screen.queryByPlaceholderText('Name')).toBeNull();
  await screen.rerender(<Sheets sheets={sheets} />);
  expect(screen.getByPlaceholderText('Name')).toBe(field);
});
