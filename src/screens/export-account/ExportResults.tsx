/*
 * Renders the exported secrets, one block for each selected kind that has data. The selection is
 * needed next to the data because the private key and the QR code are both made from `keys`. Small
 * components below draw the blocks: a frame with an optional title, the key with its copy button,
 * and the code.
 */
import { AddressBookIcon, CopySimpleIcon, DownloadSimpleIcon } from 'phosphor-react-native';
import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { withoutAutoLock } from '@/base/AutoLockState';
import type { WalletAccount } from '@/base/records/accounts';
import { toShort } from '@/base/toShort';
import { Button, Icon, QRCode, SelectItem, Typography } from '@/components/design-system-ui';
import { getButtonIcon } from '@/components/getButtonIcon';
import WordPhrase from '@/components/seed-phrase/WordPhrase';
import { writeSecretCode } from '@/core/accounts/accountCodes';
import { useCopySecret } from '@/core/toast/useCopyClipboard';
import { i18n } from '@/i18n/i18n';
import { shareText } from '@/platform/share';
import { FontSemiBold } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import type { ExportedSecrets } from './exportSecrets';
import { ExportType } from './exportTypes';

export interface ExportResultsProps {
  account: WalletAccount;
  selected: ExportType[];
  /**
   * A field is missing if no selected kind needed it, or if the account has none, as with the
   * phrase of an account that is not a master account.
   */
  secrets: ExportedSecrets;
}

/** What the user asked for, always in the same order. */
export function ExportResults({ account, selected, secrets }: ExportResultsProps) {
  const { address, name } = account;
  const { keys, seedPhrase, json } = secrets;
  // A single result has its title in the header.
  const titleOf = (title: string) => (selected.length > 1 ? title : undefined);
  const has = (type: ExportType) => selected.includes(type);
  // `keys` is there when either the private key or the QR code was asked for, so each block also
  // checks the selection: with the QR code alone, the key is not shown as text. `json` is fetched
  // for a single kind, and its presence is enough. A rejected share is dropped, so the row can
  // simply be pressed again.
  return (
    <>
      {has(ExportType.PRIVATE_KEY) && keys && (
        <Result title={titleOf(i18n.header.yourPrivateKey)}>
          <PrivateKey privateKey={keys.privateKey} />
        </Result>
      )}
      {has(ExportType.SEED_PHRASE) && seedPhrase && (
        <Result title={titleOf(i18n.header.yourRecoveryPhrase)}>
          <WordPhrase seedPhrase={seedPhrase} />
        </Result>
      )}
      {has(ExportType.QR_CODE) && keys && (
        <Result title={titleOf(i18n.header.yourQrCode)}>
          <SecretCode text={writeSecretCode(keys.privateKey, keys.publicKey, name)} />
        </Result>
      )}
      {json && (
        <Result title={titleOf(i18n.exportAccount.yourJsonFile)}>
          <SelectItem
            icon={AddressBookIcon}
            label={`${toShort(address)}.json`}
            rightIcon={<Icon phosphorIcon={DownloadSimpleIcon} size="sm" />}
            onPress={() => void withoutAutoLock(() => shareText(json, 'Account Json')).catch(() => undefined)}
          />
        </Result>
      )}
    </>
  );
}

/**
 * Without a title the children stand alone. The `!!` turns an empty title into false; React Native
 * does not accept a bare string inside a View.
 */
function Result({ title, children }: { title?: string; children: ReactNode }) {
  const { colorTextLight1, sizeSM } = useQuilletTheme().qlThemes;
  return (
    <View style={{ gap: sizeSM }}>
      {!!title && (
        <Typography.Text size="lg" style={[FontSemiBold, styles.centered, { color: colorTextLight1 }]}>
          {title}
        </Typography.Text>
      )}
      {children}
    </View>
  );
}

/**
 * Shows the key in full and unmasked. The copy button takes the same string, not the text on the
 * screen, so line wrapping has no influence on what is copied.
 */
function PrivateKey({ privateKey }: { privateKey: string }) {
  const theme = useQuilletTheme().qlThemes;
  const copy = useCopySecret(privateKey);
  // Built on each render because its values come from the current theme, unlike the fixed
  // `styles`.
  const box = {
    padding: theme.padding,
    borderRadius: theme.borderRadiusLG,
    backgroundColor: theme.colorBgSecondary,
  };
  return (
    <>
      <View style={box}>
        <Typography.Text style={[styles.centered, { color: theme.colorTextLight1 }]}>{privateKey}</Typography.Text>
      </View>
      <Button type="ghost" size="xs" icon={getButtonIcon(CopySimpleIcon, 'regular', 'md')} onPress={copy}>
        {i18n.common.copyToClipboard}
      </Button>
    </>
  );
}

/**
 * The side is limited to the window's width less both paddings on either side: with a width of 390
 * and paddings of 16 and 12, that is 390 - 2 * 28 = 334. Error level Q lets a reader restore about
 * a quarter of the code, at the price of more squares than the lower levels need.
 */
function SecretCode({ text }: { text: string }) {
  const { padding, paddingSM } = useQuilletTheme().qlThemes;
  const { width } = useWindowDimensions();
  return (
    <QRCode
      value={text}
      errorLevel="Q"
      QRSize={4}
      // A long name makes a large code.
      maxSide={width - 2 * (padding + paddingSM)}
      outerEyesRadius={11}
      innerEyesRadius={5}
      pieceBorderRadius={2}
    />
  );
}

const styles = StyleSheet.create({ centered: { textAlign: 'center' } });
