/*
 * Shows the fixed properties of a network as three rows of disabled fields: name and symbol,
 * decimals and network id, address prefix and chain type. The kind of chain decides which fields
 * appear: Bitcoin has neither decimals nor a prefix here, and a pure EVM chain has no prefix.
 */
import { GlobeIcon } from 'phosphor-react-native';
import { View } from 'react-native';
import {
  _getChainName,
  _getChainNativeTokenBasicInfo,
  _getChainSubstrateAddressPrefix,
  _getEvmChainId,
  _getSubstrateParaId,
  _isPureEvmChain,
} from '@/chain-registry/chains';
import type { ChainInfo } from '@/chain-registry/types';
import { Icon } from '@/components/design-system-ui';
import type { FieldBaseProps } from '@/components/fields/FieldBase';
import { FieldRow } from '@/components/fields/FieldRow';
import { TextField } from '@/components/fields/TextField';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { getChainTypeText } from './networkFacts';
import { networkStyles } from './networkStyles';
import { useNativeSymbol } from './useNativeSymbol';

/**
 * Takes the first identifier that fits: the Bitcoin network's name, the EVM chain id, or the
 * parachain id. A parachain id of 2004 gives "2004"; -1 means that there is none, and the field
 * then shows the word 'ParaId' instead of a number.
 */
function getNetworkId(chain: ChainInfo): string {
  if (chain.bitcoinInfo) return chain.bitcoinInfo.bitcoinNetwork || 'Bitcoin';
  if (_isPureEvmChain(chain)) return String(_getEvmChainId(chain));
  const paraId = _getSubstrateParaId(chain);
  return paraId === -1 ? 'ParaId' : String(paraId);
}

/**
 * The frame props are spread first, so a caller can style the frame but can't replace the picture,
 * the content or the text colour.
 */
export function NetworkNameField({ name, ...frameProps }: Omit<FieldBaseProps, 'children'> & { name: string }) {
  const { colorTextLight4, colorTextLight5 } = useQuilletTheme().qlThemes;
  return (
    <FieldRow
      {...frameProps}
      picture={<Icon phosphorIcon={GlobeIcon} size="md" iconColor={colorTextLight5} />}
      content={name}
      textColor={colorTextLight4}
    />
  );
}

/** What can't be changed of a network. */
export function NetworkFacts({ chain }: { chain: ChainInfo }) {
  const symbol = useNativeSymbol(chain.slug);
  // The loose comparison treats a missing bitcoinInfo like null.
  const isBitcoin = chain.bitcoinInfo != null;
  // A chain with both Substrate and EVM parts is not purely EVM, so it keeps its prefix field.
  const hasPrefix = !isBitcoin && !_isPureEvmChain(chain);
  return (
    <>
      <View style={networkStyles.row}>
        <NetworkNameField name={_getChainName(chain)} outerStyle={networkStyles.wide} />
        <TextField text={symbol} disabled outerStyle={networkStyles.narrow} />
      </View>
      <View style={networkStyles.row}>
        {!isBitcoin && (
          <TextField
            text={String(_getChainNativeTokenBasicInfo(chain).decimals)}
            disabled
            outerStyle={networkStyles.narrow}
          />
        )}
        <TextField text={getNetworkId(chain)} disabled outerStyle={networkStyles.narrow} />
      </View>
      <View style={networkStyles.row}>
        {hasPrefix && (
          <TextField text={String(_getChainSubstrateAddressPrefix(chain))} disabled outerStyle={networkStyles.narrow} />
        )}
        <TextField text={getChainTypeText(chain)} disabled outerStyle={networkStyles.narrow} />
      </View>
    </>
  );
}
