import { ImageLogosMap } from '@/assets/ImageLogosMap';
import { i18n } from '@/i18n/i18n';
import { ConnectQrSigner } from './ConnectQrSigner';

export const ConnectKeystone = () => (
  <ConnectQrSigner
    title={i18n.header.connectKeystoneDevice}
    subTitle={i18n.attachAccount.connectKeystoneMessage1}
    description={i18n.attachAccount.connectKeystoneMessage2}
    logoUrl={ImageLogosMap.keystone}
  />
);
