/*
 * Holds the rows of the sheets for creating, importing and attaching accounts, and tables that
 * turn a choice's key into key types or a screen name. The key is the link between a row and its
 * table entry, so the two must be renamed together.
 */
import { DeviceTabletCameraIcon, LeafIcon, SwatchesIcon, TreePalmIcon, WalletIcon } from 'phosphor-react-native';
import { BITCOIN_TYPE, EVM_ACCOUNT_TYPE } from '@/base/constants';
import type { KeyType, WalletAccount } from '@/base/records/accounts';
import type { ActionRow } from '@/components/select-modal/ActionSelectItem';
import { isDerivable } from '@/core/accounts/isDerivable';
import { i18n } from '@/i18n/i18n';

/**
 * Takes the accounts because the row depends on them: if none is derivable, and so for an empty
 * list too, `some` gives false and the row is disabled.
 */
export const listCreateChoices = (accounts: WalletAccount[]): ActionRow[] => [
  {
    key: 'derive',
    backgroundColor: '#E6478E',
    icon: WalletIcon,
    label: 'Import from Existing Wallet',
    disabled: !accounts.some(isDerivable),
  },
];

/**
 * Can be a constant, as its texts are literals.
 */
export const importChoices: ActionRow[] = [
  {
    key: 'importBitcoinAcc',
    backgroundColor: '#F7931A',
    icon: TreePalmIcon,
    label: 'Import Bitcoin Address',
    tooltip:
      'You can only import your existing BTC address. To use BTC on Halvern, you must bridge them within our app.',
  },
  {
    key: 'importEvmAcc',
    backgroundColor: '#F7931A',
    icon: LeafIcon,
    label: 'Import Evm Address',
    tooltip:
      'You can only import your existing EVM address. To use ETH on Halvern, you must bridge them within our app.',
  },
];

/**
 * A function, unlike the import rows, since its labels are read from `i18n` at each call.
 */
export const listAttachChoices = (): ActionRow[] => [
  {
    key: 'ledger',
    backgroundColor: '#E68F25',
    icon: SwatchesIcon,
    label: i18n.attachAccount.connectALedgerDevice,
  },
  {
    key: 'keystone',
    backgroundColor: '#2565E6',
    icon: DeviceTabletCameraIcon,
    label: i18n.attachAccount.connectAKeystoneDevice,
  },
];

/** Key types of the new phrase, where the choice names them. */
export const createdTypes: Readonly<Record<string, KeyType[]>> = {
  createBitcoinAcc: [BITCOIN_TYPE],
  createEvmAcc: [EVM_ACCOUNT_TYPE],
};

/** Where the choices of the other two sheets lead. */
export const importRoutes = {
  importBitcoinAcc: 'ImportBtcSeedPhrase',
  importEvmAcc: 'ImportEvmSeedPhrase',
  secretPhrase: 'ImportSecretPhrase',
  restoreJson: 'RestoreJson',
  privateKey: 'ImportPrivateKey',
} as const;
/**
 * `as const` keeps the screen names as literal types, not plain strings.
 */
export const attachRoutes = { keystone: 'ConnectKeystone', polkadotVault: 'ConnectParitySigner' } as const;
