import type { WalletConnectChainInfo } from '@/chain-registry/walletConnectChains';
import { LogoGroup } from '@/components/logo-group/LogoGroup';

/** The logos of the networks of a connection. */
export const WCNetworkAvatarGroup = ({ networks }: { networks: readonly WalletConnectChainInfo[] }) => (
  <LogoGroup chains={networks.map(({ slug }) => slug)} shape="squircle" overlap={8} />
);
