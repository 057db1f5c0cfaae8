import type { ValueOf } from '@/base/ValueOf';
import { _isNativeToken } from '@/chain-registry/assets';
import type { ChainAsset } from '@/chain-registry/types';

export const QLFeeType = { EIP_1559: 'EIP_1559', LEGACY: 'LEGACY', SUBSTRATE: 'SUBSTRATE' } as const;
export type QLFeeType = ValueOf<typeof QLFeeType>;

/** One token in which a fee can be paid. */
export interface FeeOption {
  tokenInfo: ChainAsset;
  /** The token is its chain's own. */
  isDefault: boolean;
  /** Integer text in the token's smallest unit. */
  amount: string;
  type: QLFeeType;
}

/** The fee choices of one transaction, and the one that is taken. */
export class QLFee {
  readonly chain: string;
  readonly feeOptions: FeeOption[];
  #selectedFeeOption: FeeOption | undefined;
  #transactionId: string | undefined;

  constructor(feeOptions: FeeOption[], chain: string, selectedFeeOption?: FeeOption) {
    this.feeOptions = feeOptions;
    this.chain = chain;
    this.#selectedFeeOption = selectedFeeOption;
  }

  get selectedFeeOption(): FeeOption | undefined {
    return this.#selectedFeeOption;
  }

  get transactionId(): string | undefined {
    return this.#transactionId;
  }

  setSelectedFeeOption(option: FeeOption): void {
    this.#selectedFeeOption = option;
  }

  setTransactionId(id: string): void {
    this.#transactionId = id;
  }

  getDefaultFeeOption(): FeeOption | undefined {
    return this.feeOptions.find(({ isDefault }) => isDefault);
  }

  /** Without a choice the first default option is taken. */
  static build(feeOptions: FeeOption[], chain: string, selectedFeeOption?: FeeOption): QLFee {
    const fee = new QLFee(feeOptions, chain, selectedFeeOption);
    fee.#selectedFeeOption ??= fee.getDefaultFeeOption();
    return fee;
  }

  static buildFeeOption(tokenInfo: ChainAsset, amount: string, type: QLFeeType): FeeOption {
    return { tokenInfo, isDefault: _isNativeToken(tokenInfo), amount, type };
  }

  static buildSimpleFee(tokenInfo: ChainAsset, amount: string, type: QLFeeType): QLFee {
    const option = QLFee.buildFeeOption(tokenInfo, amount, type);
    return new QLFee([option], tokenInfo.originChain, option);
  }
}
