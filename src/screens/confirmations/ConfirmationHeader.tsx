import { CaretRightIcon } from 'phosphor-react-native';
import { SubHeader } from '@/components/design-system-ui/header/SubHeader';
import { i18n } from '@/i18n/i18n';
import { ColorMap } from '@/theme/colorMap';

export interface ConfirmationHeaderProps {
  index: number;
  numberOfConfirmations: number;
  title: string;
  onPressPrev: () => void;
  onPressNext: () => void;
}

/** The title of a request, and the ways to its neighbours. */
export function ConfirmationHeader({
  index,
  numberOfConfirmations,
  title,
  onPressPrev,
  onPressNext,
}: ConfirmationHeaderProps) {
  return (
    <SubHeader
      title={title}
      titleTextAlign="center"
      showLeftBtn={index > 0}
      onPressBack={onPressPrev}
      rightIcon={index < numberOfConfirmations - 1 ? CaretRightIcon : undefined}
      rightIconLabel={i18n.buttonTitles.next}
      onPressRightIcon={onPressNext}
      backgroundColor={ColorMap.dark1}
    />
  );
}
