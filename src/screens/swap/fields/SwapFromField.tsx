import { _getAssetDecimals } from '@/chain-registry/assets';
import type { ChainAsset } from '@/chain-registry/types';
import { InputAmount } from '@/components/fields/InputAmount';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { SwapField, type SwapSideProps } from './SwapField';

export interface SwapFromFieldProps extends SwapSideProps {
  fromAsset?: ChainAsset;
  /** The first amount, in the token's smallest unit. */
  amountValue?: string;
  onChangeInput: (value: string) => void;
}

/** What is given. */
export function SwapFromField({ fromAsset, amountValue, onChangeInput, ...side }: SwapFromFieldProps) {
  const { colorWhite } = useQuilletTheme().qlThemes;
  return (
    <SwapField {...side} label="From" asset={fromAsset}>
      <InputAmount
        placeholder="Amount"
        showMaxButton={false}
        decimals={fromAsset && _getAssetDecimals(fromAsset)}
        value={amountValue}
        onChangeValue={onChangeInput}
        textAlign="right"
        externalStyle={{ color: colorWhite }}
      />
    </SwapField>
  );
}
