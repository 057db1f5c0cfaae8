/*
 * Lets the user pick one service from a searchable, full-size list. A press on a row hands just
 * the key to the owner, who keeps the choice and passes it back as `selectedService`; the field
 * then shows its logo and name.
 */
import type { RefObject } from 'react';
import type { ChooserHandle } from '@/components/choosers/Chooser';
import { createSearch } from '@/components/choosers/createSearch';
import { FullSizeSelectModal } from '@/components/choosers/FullSizeSelectModal';
import { i18n } from '@/i18n/i18n';
import { baseServiceItems, type ServiceItem } from './buyChoices';
import { ServiceLogo } from './ServiceLogo';
import { ServiceSelectField } from './ServiceSelectField';
import { ServiceSelectItem } from './ServiceSelectItem';

/**
 * Only the name is given to the search: a row reads `Uniswap`, while its key `coinbase` is nowhere
 * to be seen.
 */
const filterFunction = createSearch(({ name }: ServiceItem) => [name]);

export interface ServiceModalProps {
  /**
   * The back button closes the modal through this handle too, as a choice does not close it.
   */
  serviceRef: RefObject<ChooserHandle | null>;
  items: ServiceItem[];
  selectedService?: string;
  onPressItem: (key: string) => void;
  disabled?: boolean;
}

/** The chooser of the services that sell tokens. Its owner closes it. */
export function ServiceModal({ serviceRef, items, selectedService, onPressItem, disabled }: ServiceModalProps) {
  // Looked up in the fixed list and not in `items`, which are empty while no token is chosen. An
  // unknown key gives undefined, and the field falls back to its placeholder.
  const selected = baseServiceItems.find(({ key }) => key === selectedService);
  return (
    <FullSizeSelectModal
      ref={serviceRef}
      selectModalType="single"
      title={i18n.title.serviceSelect}
      items={items}
      selectedValueMap={{}}
      closeModalAfterSelect={false}
      searchFunc={filterFunction}
      disabled={disabled}
      onBackButtonPress={() => serviceRef.current?.onCloseModal()}
      renderCustomItem={({ item }) => (
        <ServiceSelectItem
          logo={<ServiceLogo service={item.key} />}
          serviceName={item.name}
          disabled={item.disabled}
          onPressItem={() => onPressItem(item.key)}
        />
      )}
      renderSelected={() => (
        <ServiceSelectField
          value={selected?.key}
          serviceName={selected?.name ?? ''}
          source={selected && <ServiceLogo service={selected.key} />}
          showIcon
        />
      )}
    />
  );
}
