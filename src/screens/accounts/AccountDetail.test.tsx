import { configureStore } from '@reduxjs/toolkit';
import { render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import type { WalletAccount } from '@/base/records/accounts';
import { PhoneScreen } from '@/components/testing/PhoneScreen';
import type { ScreenProps } from '@/core/navigation/routes';
import { AccountDetail } from './AccountDetail';

jest.mock('@/platform/platform-name', () => ({ platformName: 'android' }));
jest.mock('@/core/messages/requests', () => ({}));

const halvern = '5GrwvaEF5zXb26Fz9rcQpDWS57CtERHpNehXCPcNoHGKutQY';
const evm = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';

const draw = (account: WalletAccount) => {
  const state = { accountState: () => ({ accounts: [account], userReferralCode: '' }) };
  const screenProps = { navigation: {}, route: { params: { address: account.address, name: account.name } } };
  return (
    <Provider store={configureStore({ reducer: state })}>
      <PhoneScreen>
        <AccountDetail {...(screenProps as ScreenProps<'EditAccount'>)} />
      </PhoneScreen>
    </Provider>
  );
};

/** Which of its buttons an account has, and whether they can be pressed. */
const getButton = (name: string) => {
  const button = screen.queryByRole('button', { name });
  return button && (button.props['accessibilityState'].disabled ? 'disabled' : 'enabled');
};

test.each<[string, WalletAccount, object]>([
  [
    'the Halvern account',
    { address: halvern, name: 'Mine' },
    { name: 'Orvantic Account', isEditable: false, canExport: null, canRemove: null },
  ],
  [
    'an own account',
    { address: evm, name: 'Savings' },
    { name: 'Savings', isEditable: true, canExport: 'enabled', canRemove: 'enabled' },
  ],
  [
    'a watched Substrate account',
    { address: halvern, name: 'Cold', isExternal: true, isReadOnly: true },
    { name: 'Cold', isEditable: true, canExport: 'disabled', canRemove: 'enabled' },
  ],
  [
    'an account that signs elsewhere',
    { address: evm, name: 'Cold', isExternal: true },
    { name: 'Cold', isEditable: true, canExport: 'disabled', canRemove: 'enabled' },
  ],
])('%s is offered what it can do', async (_, account, offer) => {
  await render(draw(account));
  const field = screen.getByDisplayValue(/Account|Savings|Cold/);
  expect({
    name: field.props['value'],
    isEditable: field.props['editable'],
    canExport: getButton('Export this account'),
    canRemove: getButton('Remove this account'),
  }).toEqual(offer);
  expect(getButton('Share Referral')).toBe('enabled');
});

test('a screen that comes to show another account shows its name too', async () => {
  await render(draw({ address: evm, name: 'Savings' }));
  await screen.rerender(draw({ address: '0x70997970C51812dc3A010C7d01b50e0d17dc79C8', name: 'Rent' }));
  expect(screen.getByDisplayValue('Rent')).toBeOnTheScreen();
});
