import { ScanIcon } from 'phosphor-react-native';
import { ImageLogosMap } from '@/assets/ImageLogosMap';
import { IMPORT_QR_CODE_URL } from '@/base/settings';
import { Icon, Typography } from '@/components/design-system-ui';
import { type QrScanResult, SCAN_TYPE } from '@/core/accounts/accountCodes';
import { checkPublicAndPrivateKey, createAccountWithSecret } from '@/core/messages/requests';
import { i18n } from '@/i18n/i18n';
import { openLink } from '@/platform/links';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { ScanAccountScreen } from './ScanAccountScreen';

/** Returns whether the keys of a code are those of an EVM account. Rejects when they don't belong together. */
async function checkAccount({ content, genesisHash = '' }: QrScanResult): Promise<boolean> {
  const { isValid, isEthereum } = await checkPublicAndPrivateKey(genesisHash, content);
  if (!isValid) throw new Error('Invalid qr');
  return isEthereum;
}

async function importAccount(scan: QrScanResult, name: string): Promise<void> {
  const isEthereum = await checkAccount(scan);
  const { success, errors } = await createAccountWithSecret({
    name,
    isAllow: true,
    secretKey: scan.content,
    publicKey: scan.genesisHash ?? '',
    isEthereum,
  });
  if (!success) throw new Error(errors[0]?.message);
}

/** Imports an account from the code that another wallet exports. */
export function ImportQrCode() {
  const { colorLink } = useQuilletTheme().qlThemes;
  const { importQrCodeMessage1, importQrCodeMessage2 } = i18n.importAccount;
  const { readThisInstructionForMoreDetailsP2, readThisInstructionForMoreDetailsP3 } = i18n.attachAccount;
  return (
    <ScanAccountScreen
      title={i18n.header.importByQRCode}
      subTitle={importQrCodeMessage1}
      description={
        <>
          {`${importQrCodeMessage2} `}
          <Typography.Text
            accessibilityRole="link"
            style={{ color: colorLink, textDecorationLine: 'underline' }}
            onPress={() => void openLink(IMPORT_QR_CODE_URL)}
          >
            {readThisInstructionForMoreDetailsP2.trim()}
          </Typography.Text>
          {` ${readThisInstructionForMoreDetailsP3}`}
        </>
      }
      logoUrl={ImageLogosMap.__qr_code__}
      linkIcon={<Icon phosphorIcon={ScanIcon} customSize={24} />}
      type={SCAN_TYPE.SECRET}
      addAccount={importAccount}
    />
  );
}
