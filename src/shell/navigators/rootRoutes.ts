import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { RootRouteName } from '@/core/navigation/routes';

const rising = { animation: 'fade_from_bottom' } as const;
const sliding = { animation: 'slide_from_right' } as const;
const risingFixed = { ...rising, gestureEnabled: false };
const slidingFixed = { ...sliding, gestureEnabled: false };

/** How each route comes in, and whether a swipe leads back from it. The first one is where the app starts. */
export const rootRoutes: Record<
  Exclude<RootRouteName, 'LoadingScreen' | 'Confirmations' | 'Login' | 'UnlockModal'>,
  NativeStackNavigationOptions
> = {
  Home: rising,
  CreateWallet: rising,
  AddExistingWallet: rising,
  ImportWallet: rising,
  SendFund: risingFixed,
  SendNFT: risingFixed,
  BrowserSearch: rising,
  BrowserTabsManager: rising,
  BrowserListByTabview: rising,
  AccountsScreen: rising,
  Drawer: risingFixed,
  EarningPreview: risingFixed,
  EarningPreviewPools: risingFixed,

  GeneralSettings: sliding,
  History: sliding,
  NetworksSetting: sliding,
  ConnectList: sliding,
  ConnectDetail: sliding,
  ConnectWalletConnect: sliding,
  MissionPoolsByTabview: sliding,
  CreatePassword: slidingFixed,
  UserLogin: slidingFixed,
  ManageAddressBook: sliding,
  NetworkSettingDetail: sliding,
  ImportNetwork: slidingFixed,
  CreateAccount: sliding,
  MigratePassword: slidingFixed,
  AddProvider: sliding,
  EditAccount: sliding,
  RestoreJson: slidingFixed,
  ImportSecretPhrase: slidingFixed,
  ImportBtcSeedPhrase: slidingFixed,
  ImportEvmSeedPhrase: slidingFixed,
  ImportPrivateKey: slidingFixed,
  DAppAccess: sliding,
  DAppAccessDetail: sliding,
  Languages: sliding,
  Security: sliding,
  AboutQuillet: sliding,
  ChangePassword: slidingFixed,
  AccountExport: sliding,
  CustomTokenSetting: sliding,
  ConfigureToken: sliding,
  ImportToken: slidingFixed,
  ImportNft: slidingFixed,
  WebViewDebugger: sliding,
  SigningAction: slidingFixed,
  ConnectParitySigner: sliding,
  ConnectKeystone: sliding,
  AttachReadOnly: slidingFixed,
  ImportQrCode: sliding,
  DeriveAccount: sliding,
  ReferralDetails: sliding,
};
