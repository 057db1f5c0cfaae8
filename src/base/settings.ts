/**
 * Where the app's services are, and what it needs to reach them. The build sets these values; secrets have no default.
 * Metro fills them in only where `process.env.EXPO_PUBLIC_…` is written out in full.
 */

export const isDevMode: boolean = Boolean(process.env.EXPO_PUBLIC_DEBUG);

// Services. No address ends in a slash: readers append "/" and their path.
export const API_BASE_URL: string = process.env.EXPO_PUBLIC_API_BASE_URL || 'https://users.orvantic.example/api';
export const CHAT_API_URL: string = process.env.EXPO_PUBLIC_CHAT_API_URL || 'https://chat.orvantic.example';
export const STATIC_DATA_DOMAIN: string =
  process.env.EXPO_PUBLIC_STATIC_DATA_DOMAIN || 'https://static-data.quillet.example';
export const TOKEN_CONFIG_URL = `${STATIC_DATA_DOMAIN}/tokens/config.json`;

// Credentials. They must not appear in any log, store or error text.
export const CLIENT_ID: string = process.env.EXPO_PUBLIC_CLIENT_ID ?? '';
export const CLIENT_SECRET: string = process.env.EXPO_PUBLIC_CLIENT_SECRET ?? '';
/** Every installation that reads the same chat must have the same one. */
export const CHAT_MESSAGE_PASSPHRASE: string = process.env.EXPO_PUBLIC_CHAT_MESSAGE_PASSPHRASE ?? '';

// The Halvern bridge. The defaults are those of the local world: its first two contracts on the EVM chain,
// and two addresses whose keys nobody has. A build that handles real funds must set all four.
export const BRIDGE_ADDRESS: string =
  process.env.EXPO_PUBLIC_BRIDGE_ADDRESS || '0x5FbDB2315678afecb367f032d93F642f64180aa3';
export const BRAND_TOKEN_ADDRESS: string =
  process.env.EXPO_PUBLIC_BRAND_TOKEN_ADDRESS || '0xe7f1725E7734CE288F8367e1Bb143E90bb3F0512';
/** Where the brand token can be bought, with the chain's own coin. */
export const BRAND_TOKEN_BUY_URL: string =
  process.env.EXPO_PUBLIC_BRAND_TOKEN_BUY_URL ||
  `https://app.uniswap.org/explore/tokens/ethereum/${BRAND_TOKEN_ADDRESS}?inputCurrency=NATIVE`;
/** Services that sell coins for money, and the maker's ids there. */
export const BANXA_URL: string = process.env.EXPO_PUBLIC_BANXA_URL || 'https://checkout.banxa.com';
export const TRANSAK_URL: string = process.env.EXPO_PUBLIC_TRANSAK_URL || 'https://global.transak.com';
export const TRANSAK_API_KEY: string = process.env.EXPO_PUBLIC_TRANSAK_API_KEY ?? '';
export const COINBASE_PAY_ID: string = process.env.EXPO_PUBLIC_COINBASE_PAY_ID ?? '';
export const BTC_RECEIVE_ADDRESS: string =
  process.env.EXPO_PUBLIC_BTC_RECEIVE_ADDRESS || '2N1S48v4Vn6U11KELVmYwHofDkHj71zrUHz';
/** The chains on which the bridge has its Ethereum and Bitcoin addresses, by the build's network modes. */
export const BRIDGE_EVM_CHAIN: string =
  process.env.EXPO_PUBLIC_ETHEREUM_MODE === 'mainnet' ? 'ethereum' : 'sepolia_ethereum';
export const BRIDGE_BITCOIN_CHAIN: string = process.env.EXPO_PUBLIC_BITCOIN_MODE === 'mainnet' ? 'bitcoin' : 'btc_test';
/** Where Halvern's tokens go on their way home. */
export const BRIDGE_HALVERN_ADDRESS: string =
  process.env.EXPO_PUBLIC_BRIDGE_HALVERN_ADDRESS || '5EYCAe5h7fYH1wDj7QyAAf9939uG5USKX1MiqJgy7qTZ2Nry';

/** The app answers the links of this site; the phones' projects are built with the same value. */
export const UNIVERSAL_LINK_ORIGIN: string =
  process.env.EXPO_PUBLIC_UNIVERSAL_LINK_ORIGIN || 'https://orvantic.example';

/** Has the pictures of sites at "/ip2/", the site's domain and ".ico" or ".png". */
export const FAVICON_SERVICE_URL: string =
  process.env.EXPO_PUBLIC_FAVICON_SERVICE_URL || 'https://icons.orvantic.example';

/** Names the hosts of phishing sites: JSON {"allow": […], "deny": […]}. */
export const PHISHING_LIST_URL: string =
  process.env.EXPO_PUBLIC_PHISHING_LIST_URL || 'https://phishing.orvantic.example/all.json';

/** WalletConnect's relay, and the maker's id there: without one the wallet opens no connection to it. */
export const WALLET_CONNECT_RELAY_URL: string =
  process.env.EXPO_PUBLIC_WALLET_CONNECT_RELAY_URL || 'wss://relay.walletconnect.com';
export const WALLET_CONNECT_PROJECT_ID: string = process.env.EXPO_PUBLIC_WALLET_CONNECT_PROJECT_ID ?? '';

/** The swap service, and where its explorer shows a swap, on the main and on the test network. */
export const CHAIN_FLIP_MAINNET_SERVICE: string =
  process.env.EXPO_PUBLIC_CHAIN_FLIP_MAINNET_SERVICE || 'https://chainflip-swap.chainflip.io';
export const CHAIN_FLIP_TESTNET_SERVICE: string =
  process.env.EXPO_PUBLIC_CHAIN_FLIP_TESTNET_SERVICE || 'https://chainflip-swap-perseverance.chainflip.io';
export const CHAIN_FLIP_MAINNET_EXPLORER: string =
  process.env.EXPO_PUBLIC_CHAIN_FLIP_MAINNET_EXPLORER || 'https://scan.chainflip.io';
export const CHAIN_FLIP_TESTNET_EXPLORER: string =
  process.env.EXPO_PUBLIC_CHAIN_FLIP_TESTNET_EXPLORER || 'https://scan.perseverance.example';

/** Takes log messages as JSON at "/gelf". */
export const CRASH_REPORT_URL: string = process.env.EXPO_PUBLIC_CRASH_REPORT_URL || 'https://reports.orvantic.example';
/** "PRODUCTION" in the builds of the stores. */
export const BUNDLE_ENV: string = process.env.EXPO_PUBLIC_BUNDLE_ENV ?? '';

// Pages that the app opens in the browser. Not on the site whose links the app answers: Android would hand them back.
export const WEBSITE_URL: string = process.env.EXPO_PUBLIC_WEBSITE_URL || 'https://www.orvantic.example';
/** Where invited people land. */
export const REFERRAL_URL: string = process.env.EXPO_PUBLIC_REFERRAL_URL || 'https://join.orvantic.example';
export const TERMS_OF_USE_URL = `${WEBSITE_URL}/utility-pages/licenses`;
export const WIKI_URL = `${WEBSITE_URL}/user-guide`;
export const CONTACT_URL = `${WEBSITE_URL}/contact`;
export const SOCIAL_SERVICE_URL = `${WEBSITE_URL}/service/orvantic-social`;
/** Receives the users' feedback. */
export const SUPPORT_EMAIL: string = process.env.EXPO_PUBLIC_SUPPORT_EMAIL || 'support@orvantic.example';

/** The identity check by which people get an account of the maker's; it carries the maker's link id. */
export const SIGN_UP_URL: string =
  process.env.EXPO_PUBLIC_SIGN_UP_URL || 'https://identity.example/sign-up?link=orvantic';
/** Two lines at the bottom of the first screens. */
export const MAKER_NOTICE = '© Orvantic. All rights reserved.\nMade by the Orvantic team';

const documentation: string = process.env.EXPO_PUBLIC_DOCUMENTATION_URL || 'https://docs.quillet.example';
const accountGuide = `${documentation}/main/mobile-app-user-guide/account-management`;
export const PASSWORD_GUIDE_URL = `${documentation}/main/mobile-app-user-guide/getting-started/create-apply-change-and-what-to-do-when-forgot-password`;
export const PRIVACY_AND_POLICY_URL = `${documentation}/privacy-and-security/privacy-policy`;
export const TERMS_OF_SERVICE_URL = `${documentation}/privacy-and-security/terms-of-service`;
export const IMPORT_QR_CODE_URL = `${accountGuide}/import-restore-an-account#import-by-qr-code`;
export const POLKADOT_VAULT_INSTRUCTION_URL = `${accountGuide}/attach-a-polkadot-vault-previously-parity-signer-account`;
export const KEYSTONE_INSTRUCTION_URL = `${accountGuide}/connect-keystone-device`;
export const BACKUP_GUIDE_URL = `${accountGuide}/export-and-backup-an-account`;
export const STAKING_QUEST_FAQ_URL = `${documentation}/main/web-dashboard-user-guide/earning/vara-quest-faqs`;
export const EARNING_FAQ_URL = `${documentation}/main/web-dashboard-user-guide/earning/faqs`;

export const TELEGRAM_URL: string = process.env.EXPO_PUBLIC_TELEGRAM_URL || 'https://telegram.example/quillet';
export const TWITTER_URL: string = process.env.EXPO_PUBLIC_TWITTER_URL || 'https://twitter.example/quillet';
export const DISCORD_URL: string = process.env.EXPO_PUBLIC_DISCORD_URL || 'https://discord.example/invite/quillet';
