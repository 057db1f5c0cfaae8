import { GlobeSimpleIcon } from 'phosphor-react-native';
import { EmptyList } from '@/components/empty-states/EmptyList';
import { i18n } from '@/i18n/i18n';

export const CategoryEmptyList = () => (
  <EmptyList
    icon={GlobeSimpleIcon}
    title={i18n.emptyScreen.manageDAppEmptyTitle}
    message={i18n.emptyScreen.categoryItemEmpty}
  />
);
