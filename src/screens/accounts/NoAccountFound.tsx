import { MagnifyingGlassIcon } from 'phosphor-react-native';
import { EmptyList } from '@/components/empty-states/EmptyList';
import { i18n } from '@/i18n/i18n';

export const NoAccountFound = () => (
  <EmptyList
    icon={MagnifyingGlassIcon}
    title={i18n.emptyScreen.selectorEmptyTitle}
    message={i18n.emptyScreen.selectorEmptyMessage}
  />
);
