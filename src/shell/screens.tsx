import type { DrawerContentComponentProps } from '@react-navigation/drawer';
import type { ComponentType } from 'react';
import type { ScreenName, ScreenProps } from '@/core/navigation/routes';
import { Login } from '@/screens/security/login/Login';
import { UserLogin } from '@/screens/sign-in/UserLogin';
import { lazy } from './lazy';
import { PageWrapper } from './PageWrapper';
import { PlainScreen } from './PlainScreen';

/**
 * What each route shows, loaded while the first one is idle; "Login" and "UserLogin" come first after a start and are
 * there at once. A route without a line shows its name.
 * Screens in a `PageWrapper` appear once these slices have their data.
 */
const screens: { [Name in ScreenName]?: ComponentType<ScreenProps<Name>> } = {
  AboutQuillet: lazy(() => import('@/screens/settings/AboutQuillet').then((file) => ({ default: file.AboutQuillet }))),
  AccountExport: lazy(() =>
    import('@/screens/export-account/AccountExport').then((file) => ({ default: file.AccountExport })),
  ),
  AccountsScreen: lazy(() =>
    import('@/screens/accounts/AccountsScreen').then((file) => ({ default: file.AccountsScreen })),
  ),
  AddExistingWallet: lazy(() =>
    import('@/screens/wallet-setup/AddExistingWallet').then((file) => ({ default: file.AddExistingWallet })),
  ),
  AddProvider: lazy(() =>
    import('@/screens/settings/networks/AddProvider').then((file) => ({ default: file.AddProvider })),
  ),
  AttachReadOnly: lazy(() =>
    import('@/screens/attach-account/AttachReadOnly').then((file) => ({ default: file.AttachReadOnly })),
  ),
  Bridge: lazy(() => import('@/screens/bridge/BridgeToken').then((file) => ({ default: file.BridgeToken }))),
  BrowserListByTabview: lazy(() =>
    import('@/screens/browser/lists/BrowserListByTabview').then((file) => ({ default: file.BrowserListByTabview })),
  ),
  BrowserSearch: lazy(() =>
    import('@/screens/browser/search/BrowserSearch').then((file) => ({ default: file.BrowserSearch })),
  ),
  BrowserTabsManager: lazy(() =>
    import('@/screens/browser/BrowserTabsManager').then((file) => ({ default: file.BrowserTabsManager })),
  ),
  BuyToken: lazy(() => import('@/screens/buy/BuyToken').then((file) => ({ default: file.BuyToken }))),
  CancelUnstake: lazy(() =>
    import('@/screens/earning/position/CancelUnstake').then((file) => ({ default: file.CancelUnstake })),
  ),
  ChangePassword: lazy(() =>
    import('@/screens/security/change/ChangeMasterPassword').then((file) => ({ default: file.ChangeMasterPassword })),
  ),
  ClaimReward: lazy(() =>
    import('@/screens/earning/position/ClaimReward').then((file) => ({ default: file.ClaimReward })),
  ),
  Chats: lazy(() => import('@/screens/chat/ChatScreen').then((file) => ({ default: file.ChatScreen }))),
  ConfigureToken: lazy(() =>
    import('@/screens/settings/tokens/ConfigureToken').then((file) => ({ default: file.ConfigureToken })),
  ),
  Confirmations: lazy(() =>
    import('@/screens/confirmations/Confirmations').then((file) => ({ default: file.Confirmations })),
  ),
  ConnectKeystone: lazy(() =>
    import('@/screens/attach-account/ConnectKeystone').then((file) => ({ default: file.ConnectKeystone })),
  ),
  ConnectDetail: lazy(() =>
    import('@/screens/wallet-connect/ConnectionDetail').then((file) => ({ default: file.ConnectionDetail })),
  ),
  ConnectList: PageWrapper(
    lazy(() => import('@/screens/wallet-connect/ConnectionList').then((file) => ({ default: file.ConnectionList }))),
    ['walletConnect'],
  ),
  ConnectParitySigner: lazy(() =>
    import('@/screens/attach-account/ConnectParitySigner').then((file) => ({ default: file.ConnectParitySigner })),
  ),
  ConnectWalletConnect: lazy(() =>
    import('@/screens/wallet-connect/ConnectWalletConnect').then((file) => ({ default: file.ConnectWalletConnect })),
  ),
  CreateAccount: lazy(() =>
    import('@/screens/create-account/CreateAccount').then((file) => ({ default: file.CreateAccount })),
  ),
  CreatePassword: lazy(() =>
    import('@/screens/security/CreateMasterPassword').then((file) => ({ default: file.CreateMasterPassword })),
  ),
  CreateWallet: lazy(() =>
    import('@/screens/wallet-setup/CreateWalletScreen').then((file) => ({ default: file.CreateWalletScreen })),
  ),
  CustomTokenSetting: lazy(() =>
    import('@/screens/settings/tokens/CustomTokenSetting').then((file) => ({ default: file.CustomTokenSetting })),
  ),
  DAppAccess: lazy(() =>
    import('@/screens/settings/website-access/DAppAccessScreen').then((file) => ({ default: file.DAppAccessScreen })),
  ),
  DAppAccessDetail: lazy(() =>
    import('@/screens/settings/website-access/DAppAccessDetailScreen').then((file) => ({
      default: file.DAppAccessDetailScreen,
    })),
  ),
  DeriveAccount: lazy(() =>
    import('@/screens/accounts/DeriveAccount').then((file) => ({ default: file.DeriveAccount })),
  ),
  Earning: PageWrapper(
    lazy(() => import('@/screens/earning/join/EarnTransaction').then((file) => ({ default: file.EarnTransaction }))),
    ['price', 'balance', 'earning'],
  ),
  EarningPreview: lazy(() =>
    import('@/screens/earning/preview/EarningPreview').then((file) => ({ default: file.EarningPreview })),
  ),
  EarningPreviewPools: lazy(() =>
    import('@/screens/earning/preview/EarningPreviewPools').then((file) => ({ default: file.EarningPreviewPools })),
  ),
  EditAccount: lazy(() => import('@/screens/accounts/AccountDetail').then((file) => ({ default: file.AccountDetail }))),
  FirstScreen: lazy(() => import('@/screens/first-screen/FirstScreen').then((file) => ({ default: file.FirstScreen }))),
  GeneralSettings: lazy(() =>
    import('@/screens/settings/general/GeneralSettings').then((file) => ({ default: file.GeneralSettings })),
  ),
  History: PageWrapper(
    lazy(() => import('@/screens/history/History').then((file) => ({ default: file.History }))),
    ['transactionHistory'],
  ),
  ImportBtcSeedPhrase: lazy(() =>
    import('@/screens/import-account/ImportBtcSeedPhrase').then((file) => ({ default: file.ImportBtcSeedPhrase })),
  ),
  ImportEvmSeedPhrase: lazy(() =>
    import('@/screens/import-account/ImportEvmSeedPhrase').then((file) => ({ default: file.ImportEvmSeedPhrase })),
  ),
  ImportNetwork: lazy(() =>
    import('@/screens/settings/networks/ImportNetwork').then((file) => ({ default: file.ImportNetwork })),
  ),
  ImportNft: lazy(() => import('@/screens/nfts/ImportNft').then((file) => ({ default: file.ImportNft }))),
  ImportPrivateKey: lazy(() =>
    import('@/screens/import-account/ImportPrivateKey').then((file) => ({ default: file.ImportPrivateKey })),
  ),
  ImportQrCode: lazy(() =>
    import('@/screens/attach-account/ImportQrCode').then((file) => ({ default: file.ImportQrCode })),
  ),
  ImportSecretPhrase: lazy(() =>
    import('@/screens/import-account/ImportSecretPhrase').then((file) => ({ default: file.ImportSecretPhrase })),
  ),
  ImportToken: lazy(() =>
    import('@/screens/settings/tokens/ImportToken').then((file) => ({ default: file.ImportToken })),
  ),
  ImportWallet: lazy(() =>
    import('@/screens/wallet-setup/ImportWalletScreen').then((file) => ({ default: file.ImportWalletScreen })),
  ),
  Languages: lazy(() => import('@/screens/settings/general/Languages').then((file) => ({ default: file.Languages }))),
  Login: (props) => <Login {...props} />,
  ManageAddressBook: lazy(() =>
    import('@/screens/settings/address-book/ManageAddressBook').then((file) => ({ default: file.ManageAddressBook })),
  ),
  MigratePassword: lazy(() =>
    import('@/screens/security/migrate/ApplyMasterPassword').then((file) => ({ default: file.ApplyMasterPassword })),
  ),
  MissionPoolsByTabview: lazy(() =>
    import('@/screens/missions/MissionPoolsByTabview').then((file) => ({ default: file.MissionPoolsByTabview })),
  ),
  NetworkSettingDetail: lazy(() =>
    import('@/screens/settings/networks/NetworkSettingDetail').then((file) => ({ default: file.NetworkSettingDetail })),
  ),
  NetworksSetting: lazy(() =>
    import('@/screens/settings/networks/NetworksSetting').then((file) => ({ default: file.NetworksSetting })),
  ),
  ReferralDetails: lazy(() =>
    import('@/screens/referral/ReferralDetails').then((file) => ({ default: file.ReferralDetails })),
  ),
  RestoreJson: lazy(() => import('@/screens/restore-json/RestoreJson').then((file) => ({ default: file.RestoreJson }))),
  Security: lazy(() => import('@/screens/settings/security/Security').then((file) => ({ default: file.Security }))),
  SendFund: lazy(() => import('@/screens/send/SendFund').then((file) => ({ default: file.SendFund }))),
  SendNFT: PageWrapper(
    lazy(() => import('@/screens/nfts/SendNFT').then((file) => ({ default: file.SendNFT }))),
    ['nft'],
  ),
  SigningAction: lazy(() =>
    import('@/screens/signing/SigningScreen').then((file) => ({ default: file.SigningScreen })),
  ),
  Stake: lazy(() => import('@/screens/earning/stake/Stake').then((file) => ({ default: file.Stake }))),
  Swap: PageWrapper(
    lazy(() => import('@/screens/swap/Swap').then((file) => ({ default: file.Swap }))),
    ['price', 'balance', 'swap'],
  ),
  Tokens: lazy(() =>
    import('@/screens/portfolio/token-list/CryptoScreen').then((file) => ({ default: file.CryptoScreen })),
  ),
  UnlockModal: lazy(() => import('@/screens/security/UnlockModal').then((file) => ({ default: file.UnlockModal }))),
  Unbond: lazy(() => import('@/screens/earning/position/Unbond').then((file) => ({ default: file.Unbond }))),
  UserLogin: (props) => <UserLogin {...props} />,
  WebViewDebugger: lazy(() => import('./WebViewDebugger').then((file) => ({ default: file.WebViewDebugger }))),
  Withdraw: lazy(() => import('@/screens/earning/position/Withdraw').then((file) => ({ default: file.Withdraw }))),
};

/** The menu of both drawers. */
export const SettingsMenu: ComponentType<DrawerContentComponentProps> = lazy(() =>
  import('@/screens/settings/menu/SettingsMenu').then((file) => ({ default: file.SettingsMenu })),
);

/** The table checks each screen's props; the navigators take any screen. */
export const getScreen = (name: ScreenName) => (screens[name] ?? PlainScreen) as ComponentType<object>;
