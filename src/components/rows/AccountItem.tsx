import { reformatAddress } from '@/base/addresses/reformatAddress';
import { GENERIC_PREFIX } from '@/base/constants';
import { toShort } from '@/base/toShort';
import { _getChainSubstrateAddressPrefix, findNetworkJsonByGenesisHash } from '@/chain-registry/chains';
import { Avatar } from '@/components/design-system-ui/avatar/Avatar';
import { useChainInfoMap } from '@/components/design-system-ui/walletState';
import { useGetAccountByAddress } from '@/core/accounts/useGetAccountByAddress';
import type { ColorSchema } from './getSchemaColor';
import { PictureText } from './PictureText';
import { Row, type LabelledRowProps } from './Row';
import { useValueStyle } from './useValueStyle';

export interface AccountItemProps extends LabelledRowProps {
  address?: string | null;
  /** Wins over the name that the wallet has for the account. */
  name?: string;
  networkPrefix?: number;
  valueColorSchema?: ColorSchema;
  /** Below the label, with all of the address: the short form can be imitated. */
  isWhole?: boolean;
}

export function AccountItem({
  address,
  name,
  networkPrefix = GENERIC_PREFIX,
  valueColorSchema,
  isWhole = false,
  ...row
}: AccountItemProps) {
  const valueStyle = useValueStyle(valueColorSchema);
  const account = useGetAccountByAddress(address);
  // An account that was made for one chain is shown as that chain writes it.
  const originChain = findNetworkJsonByGenesisHash(useChainInfoMap(), account?.originGenesisHash);
  const originPrefix = _getChainSubstrateAddressPrefix(originChain);
  const shownAddress = reformatAddress(address, originPrefix < 0 ? networkPrefix : originPrefix) ?? '';
  const shownName = name || account?.name;
  const wholeText = shownName ? `${shownName}\n${shownAddress}` : shownAddress;
  return (
    <Row {...row} isStacked={isWhole} valueAlign={isWhole ? 'left' : 'right'} isAmount={!isWhole && !shownName}>
      <PictureText
        picture={<Avatar value={shownAddress} size={24} />}
        text={isWhole ? wholeText : shownName || toShort(shownAddress)}
        textStyle={valueStyle}
        isWrapping={isWhole}
      />
    </Row>
  );
}
