import { ImageLogosMap } from '@/assets/ImageLogosMap';
import { i18n } from '@/i18n/i18n';
import { ConnectQrSigner } from './ConnectQrSigner';

export const ConnectParitySigner = () => (
  <ConnectQrSigner
    title={i18n.header.connectPolkadotVault}
    subTitle={i18n.attachAccount.connectPolkadotVaultMessage1}
    description={i18n.attachAccount.connectPolkadotVaultMessage2}
    logoUrl={ImageLogosMap.parity}
  />
);
