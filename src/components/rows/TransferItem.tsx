import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { toShort } from '@/base/toShort';
import { Avatar } from '@/components/design-system-ui/avatar/Avatar';
import { Logo } from '@/components/design-system-ui/logo/Logo';
import { i18n } from '@/i18n/i18n';
import { FontMedium } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { AccountItem } from './AccountItem';
import { ChainItem } from './ChainItem';
import type { ColorSchema } from './getSchemaColor';
import { PictureText } from './PictureText';
import { renderColContent, type ColContent } from './renderColContent';
import { useGeneralStyles } from './useGeneralStyles';
import { useValueStyle } from './useValueStyle';

export interface TransferChain {
  slug: string;
  name: string;
}

export interface TransferItemProps {
  senderAddress: string;
  senderName?: string;
  senderLabel?: ColContent;
  originChain?: TransferChain;
  recipientAddress?: string;
  recipientName?: string;
  recipientLabel?: ColContent;
  destinationChain?: TransferChain;
  valueColorSchema?: ColorSchema;
}

/** Sender and recipient side by side; without a recipient the sender and the chains in rows of their own. */
export function TransferItem({
  senderAddress,
  senderName,
  senderLabel,
  originChain,
  recipientAddress,
  recipientName,
  recipientLabel,
  destinationChain,
  valueColorSchema,
}: TransferItemProps) {
  const { sizeXS } = useQuilletTheme().qlThemes;
  const fromLabel = senderLabel || i18n.common.sender;
  if (!recipientAddress) {
    return (
      <>
        <AccountItem label={fromLabel} address={senderAddress} name={senderName} valueColorSchema={valueColorSchema} />
        {originChain && (
          <ChainItem label={i18n.common.originChain} chain={originChain.slug} valueColorSchema={valueColorSchema} />
        )}
        {destinationChain && (
          <ChainItem
            label={i18n.common.destinationChain}
            chain={destinationChain.slug}
            valueColorSchema={valueColorSchema}
          />
        )}
      </>
    );
  }
  return (
    <View style={[styles.parties, { gap: sizeXS }]}>
      <Party
        label={fromLabel}
        address={senderAddress}
        name={senderName}
        chain={originChain}
        valueColorSchema={valueColorSchema}
      />
      <Party
        label={recipientLabel || i18n.common.recipient}
        address={recipientAddress}
        name={recipientName}
        chain={destinationChain}
        valueColorSchema={valueColorSchema}
      />
    </View>
  );
}

interface PartyProps {
  label: ColContent;
  address: string;
  name?: string;
  chain?: TransferChain;
  valueColorSchema?: ColorSchema;
}

function Party({ label, address, name, chain, valueColorSchema }: PartyProps): ReactNode {
  const { qlThemes } = useQuilletTheme();
  const { labelGeneralStyle } = useGeneralStyles(qlThemes);
  const valueStyle = useValueStyle(valueColorSchema);
  return (
    <View style={[styles.party, { gap: qlThemes.sizeXS }]}>
      {renderColContent(label, { ...FontMedium, ...labelGeneralStyle })}
      <PictureText
        picture={<Avatar value={address} size={24} />}
        text={name || toShort(address)}
        textStyle={valueStyle}
        // The last characters of an address are what people compare.
        isWrapping={!name}
      />
      {chain && (
        <PictureText
          picture={<Logo network={chain.slug} size={24} />}
          text={chain.name}
          textStyle={valueStyle}
          isWrapping
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  parties: { flexDirection: 'row' },
  party: { flex: 1, alignItems: 'flex-start', overflow: 'hidden' },
});
