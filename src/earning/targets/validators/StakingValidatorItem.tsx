import { CheckCircleIcon, MedalIcon } from 'phosphor-react-native';
import { toShort } from '@/base/toShort';
import { Icon } from '@/components/design-system-ui';
import { getNumberText } from '@/components/design-system-ui/number/numberParts';
import { getValidatorKey } from '@/earning/rules/validatorKeys';
import type { ValidatorDataType } from '@/earning/useGetPoolTargetList';
import { i18n } from '@/i18n/i18n';
import { themeTokens } from '@/theme/tokens/themeTokens';
import { TargetRow } from '../TargetRow';

export interface StakingValidatorItemProps {
  validatorInfo: ValidatorDataType;
  onPress: (key: string) => void;
  onPressRightButton?: () => void;
  isNominated?: boolean;
  isSelected?: boolean;
  showUnSelectedIcon?: boolean;
}

const { colorSuccess } = themeTokens;

export function StakingValidatorItem({
  validatorInfo: { address, identity, commission, expectedReturn },
  onPress,
  onPressRightButton,
  isNominated = false,
  isSelected = false,
  showUnSelectedIcon = true,
}: StakingValidatorItemProps) {
  const { message } = i18n;
  const shownReturn = expectedReturn ? `${message.apy}${getNumberText(expectedReturn, 0)}%` : '';
  return (
    <TargetRow
      address={address}
      name={identity || toShort(address)}
      nameMark={isNominated && <Icon phosphorIcon={MedalIcon} size="xs" weight="fill" iconColor={colorSuccess} />}
      details={i18n.formatString(message.commission, commission) + shownReturn}
      mark={
        (isSelected || showUnSelectedIcon) && (
          <Icon
            phosphorIcon={CheckCircleIcon}
            size="sm"
            weight="fill"
            iconColor={isSelected ? colorSuccess : themeTokens['gray-5']}
          />
        )
      }
      isSelected={isSelected}
      onPress={() => onPress(getValidatorKey(address, identity))}
      onPressRightButton={onPressRightButton}
    />
  );
}
