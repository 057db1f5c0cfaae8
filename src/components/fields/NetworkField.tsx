import { ownValue } from '@/base/ownValue';
import { _getChainName } from '@/chain-registry/chains';
import { useChainInfoMap } from '@/components/design-system-ui/walletState';
import { getNetworkLogo } from '@/components/logos';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { FieldRow, type FieldRowProps } from './FieldRow';

export interface NetworkFieldProps extends Omit<
  FieldRowProps,
  'picture' | 'content' | 'textColor' | 'showCaret' | 'button'
> {
  /** Chain slug. */
  networkKey?: string;
  placeholder?: string;
  showIcon?: boolean;
  disabled?: boolean;
}

export function NetworkField({
  networkKey = '',
  placeholder = '',
  showIcon = false,
  disabled = false,
  ...frameProps
}: NetworkFieldProps) {
  const { colorTextLight2, colorTextLight4 } = useQuilletTheme().qlThemes;
  const chain = ownValue(useChainInfoMap(), networkKey);
  return (
    <FieldRow
      {...frameProps}
      picture={networkKey ? getNetworkLogo(networkKey, frameProps.label ? 20 : 24) : undefined}
      content={chain ? _getChainName(chain) : placeholder}
      textColor={networkKey && !disabled ? colorTextLight2 : colorTextLight4}
      showCaret={showIcon}
    />
  );
}
