import { ArrowClockwiseIcon, type Icon as PhosphorIcon } from 'phosphor-react-native';
import { EmptyList } from '@/components/empty-states/EmptyList';
import { i18n } from '@/i18n/i18n';

export interface EmptyValidatorProps {
  icon: PhosphorIcon;
  title: string;
  message?: string;
  /** Not only the search finds nothing: there is nothing. */
  isDataEmpty: boolean;
  /** The word for what is missing. */
  validatorTitle: string;
  onClickReload: (isForced: true) => void;
}

/** Shown where there are no targets. */
export const EmptyValidator = ({
  icon,
  title,
  message,
  isDataEmpty,
  validatorTitle,
  onClickReload,
}: EmptyValidatorProps) =>
  isDataEmpty ? (
    <EmptyList
      icon={icon}
      title={title}
      message={i18n.formatString(i18n.message.unableToFetchInformation, validatorTitle)}
      addBtnLabel={i18n.buttonTitles.reload}
      iconButton={ArrowClockwiseIcon}
      buttonType="ghost"
      onPressAddBtn={() => onClickReload(true)}
    />
  ) : (
    <EmptyList icon={icon} title={title} message={message} />
  );
