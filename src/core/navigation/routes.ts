import type { NavigatorScreenParams, RouteProp } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import type { AccountAuthType, KeyType } from '@/base/records/accounts';
import type { AddTokenRequest, ConfirmationRequest } from '@/core/messages/records/confirmations';

// Parameters that a link can bring are texts, and any of them may be missing.

/** The token list and what it opens. */
export type TokensStackParamList = {
  TokenGroups: undefined;
  TokenGroupsDetail: { slug?: string; address?: string } | undefined;
};

/** The chat; the addresses are the keys under which its service knows people. */
export type ChatStackParamList = {
  ChatList: undefined;
  Chat: { sender: string; receiver: string };
  GetAddress: undefined;
};

export type MainTabParamList = {
  Tokens: NavigatorScreenParams<TokensStackParamList> | undefined;
  Chats: undefined;
};

export type HomeDrawerParamList = {
  /** Only while there is a master password, but no account. */
  FirstScreen: undefined;
  Main: NavigatorScreenParams<MainTabParamList> | undefined;
};

type SendFundParams = { slug?: string; recipient?: string } | undefined;
type SendNftParams = { chain?: string; collectionId?: string; itemId?: string; owner?: string } | undefined;
type SlugParams = { slug?: string } | undefined;

export type TransactionStackParamList = {
  SendNFT: SendNftParams;
  SendFund: SendFundParams;
  Bridge: SlugParams;
  Stake: { chain?: string; type?: string } | undefined;
  Withdraw: SlugParams;
  Unbond: SlugParams;
  ClaimReward: SlugParams;
  CancelUnstake: SlugParams;
  Earning: { slug?: string; target?: string; redirectFromPreview?: string | boolean } | undefined;
  Swap: SlugParams;
};

export type TransactionDrawerParamList = {
  TransactionAction: NavigatorScreenParams<TransactionStackParamList> | undefined;
  BuyToken: { symbol?: string } | undefined;
};

/** The QR signer's own steps. */
export type SigningStackParamList = {
  SigningScanPayload: undefined;
  SigningConfirm: undefined;
  SigningResult: undefined;
};

/** A site's request for a token, which its import screen answers. */
type ImportRequestParams = { payload?: ConfirmationRequest<AddTokenRequest> } | undefined;

export type RootStackParamList = {
  /** The only route until the app is ready. */
  LoadingScreen: undefined;

  Home: NavigatorScreenParams<HomeDrawerParamList> | undefined;
  CreateWallet: undefined;
  AddExistingWallet: undefined;
  ImportWallet: undefined;
  SendFund: SendFundParams;
  SendNFT: SendNftParams;
  BrowserSearch: { isOpenNewTab?: boolean } | undefined;
  BrowserTabsManager: { url?: string; name?: string; isOpenTabs?: boolean } | undefined;
  BrowserListByTabview: { type: 'BOOKMARK' | 'RECOMMENDED' };
  /** `pathName`: the route from which the user came. */
  AccountsScreen: { pathName?: string } | undefined;
  Drawer: NavigatorScreenParams<TransactionDrawerParamList> | undefined;
  EarningPreview: { chain?: string; type?: string; target?: string } | undefined;
  EarningPreviewPools: { group?: string; symbol?: string } | undefined;

  GeneralSettings: undefined;
  History: { chain?: string; address?: string; transactionId?: string } | undefined;
  /** `chainName`: the first search text. */
  NetworksSetting: { chainName?: string } | undefined;
  ConnectList: { isDelete?: boolean } | undefined;
  ConnectDetail: { topic: string; isLastItem?: boolean };
  ConnectWalletConnect: undefined;
  MissionPoolsByTabview: { type?: string } | undefined;
  /** `pathName`: the route that follows; `state`: the key types for "CreateAccount". */
  CreatePassword: { pathName: string; state?: KeyType[] };
  /** `isBack`: the wallet is set up already, and the user goes back to where they came from. */
  UserLogin: { isBack?: boolean } | undefined;
  ManageAddressBook: undefined;
  NetworkSettingDetail: { chainSlug: string };
  ImportNetwork: undefined;
  CreateAccount: { keyTypes?: KeyType[]; isBack?: boolean } | undefined;
  MigratePassword: undefined;
  AddProvider: { slug: string };
  EditAccount: { address: string; name: string };
  RestoreJson: undefined;
  ImportSecretPhrase: undefined;
  ImportBtcSeedPhrase: undefined;
  ImportEvmSeedPhrase: undefined;
  ImportPrivateKey: undefined;
  DAppAccess: undefined;
  DAppAccessDetail: { origin: string; accountAuthType: AccountAuthType | '' };
  Languages: undefined;
  Security: undefined;
  AboutQuillet: undefined;
  ChangePassword: undefined;
  AccountExport: { address: string };
  CustomTokenSetting: undefined;
  /** `tokenDetail`: the asset's record as JSON. */
  ConfigureToken: { tokenDetail: string };
  ImportToken: ImportRequestParams;
  ImportNft: ImportRequestParams;
  WebViewDebugger: undefined;
  SigningAction: NavigatorScreenParams<SigningStackParamList> | undefined;
  ConnectParitySigner: undefined;
  ConnectKeystone: undefined;
  AttachReadOnly: undefined;
  ImportQrCode: undefined;
  DeriveAccount: undefined;
  ReferralDetails: undefined;

  Confirmations: undefined;
  /** Only while there is a master password. */
  Login: undefined;
  UnlockModal: { isUpdateBiometric?: boolean } | undefined;
};

export type RootRouteName = keyof RootStackParamList;

/** The routes that show a screen, whichever navigator holds them. */
export type ScreenParamList = Omit<RootStackParamList, 'Home' | 'Drawer' | 'LoadingScreen'> &
  Omit<HomeDrawerParamList, 'Main'> &
  MainTabParamList &
  Omit<TransactionDrawerParamList, 'TransactionAction'> &
  TransactionStackParamList;

export type ScreenName = keyof ScreenParamList;

/** What a screen gets. Components below it take `useNavigation()`. */
export interface ScreenProps<Name extends ScreenName> {
  route: RouteProp<ScreenParamList, Name>;
  navigation: NativeStackNavigationProp<RootStackParamList>;
}

declare global {
  // oxlint-disable-next-line typescript/no-namespace -- the library's way to learn the app's routes
  namespace ReactNavigation {
    interface RootParamList extends RootStackParamList {}
  }
}
