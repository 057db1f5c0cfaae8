import { XIcon } from 'phosphor-react-native';
import { type QrScanResult, SCAN_TYPE } from '@/core/accounts/accountCodes';
import { useGoHome } from '@/core/navigation/useGoHome';
import { i18n } from '@/i18n/i18n';
import { addExternalAccount } from './addExternalAccount';
import { ScanAccountScreen, type ScanAccountScreenProps } from './ScanAccountScreen';

export type ConnectQrSignerProps = Pick<ScanAccountScreenProps, 'title' | 'subTitle' | 'description' | 'logoUrl'>;

async function addAccount(scan: QrScanResult, name: string): Promise<void> {
  const [error] = await addExternalAccount(scan, name);
  if (error !== undefined) throw new Error(error);
}

/** Attaches an account of a device that signs by QR codes. */
export const ConnectQrSigner = (props: ConnectQrSignerProps) => (
  <ScanAccountScreen
    {...props}
    type={SCAN_TYPE.QR_SIGNER}
    addAccount={addAccount}
    rightIcon={XIcon}
    rightIconLabel={i18n.common.close}
    onPressRightIcon={useGoHome()}
  />
);
