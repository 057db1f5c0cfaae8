/*
 * Offers the unstaking requests in a full-size list with search and shows the selected one in a
 * field. Requests are identified by their index in the array passed in: it is added to each item,
 * marks the selected row and is what onSelect gets. The parent holds the selection, so the field
 * changes when a new selectedIndex comes back.
 */
import { useRef } from 'react';
import type { ChooserHandle } from '@/components/choosers/Chooser';
import { createSearch } from '@/components/choosers/createSearch';
import { FullSizeSelectModal } from '@/components/choosers/FullSizeSelectModal';
import { Number } from '@/components/design-system-ui';
import { FieldRow } from '@/components/fields/FieldRow';
import { useGetNativeTokenBasicInfo } from '@/core/chains/useGetNativeTokenBasicInfo';
import type { UnstakingInfo } from '@/core/messages/records/earning';
import { i18n } from '@/i18n/i18n';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { CancelUnstakeItem } from './CancelUnstakeItem';
import { RequestStatusIcon } from './RequestStatus';

interface CancelUnstakeSelectorProps {
  requests: UnstakingInfo[];
  /** Position in the list. */
  selectedIndex: number;
  /**
   * Gets the index in the unfiltered requests, whatever the search has left on show.
   */
  onSelect: (index: number) => void;
  disabled: boolean;
}

/**
 * The index travels with the request because a row's place in a filtered list may differ from its
 * place in requests.
 */
type KeyedRequest = UnstakingInfo & { index: number };

/**
 * Search looks at the chain alone, not at the validator or the amount.
 */
const searchRequests = createSearch(({ chain }: KeyedRequest) => [chain]);

/** Requests have no name of their own: their place in the list tells them apart. */
export function CancelUnstakeSelector({ requests, selectedIndex, onSelect, disabled }: CancelUnstakeSelectorProps) {
  // Gives the rows a way to close the list once one is pressed.
  const chooser = useRef<ChooserHandle>(null);
  return (
    <FullSizeSelectModal
      ref={chooser}
      selectModalType="single"
      title={i18n.header.unstakeRequest}
      items={requests.map((request, index): KeyedRequest => ({ ...request, index }))}
      selectedValueMap={{ [selectedIndex]: true }}
      disabled={disabled}
      searchFunc={searchRequests}
      renderCustomItem={({ item }) => (
        <CancelUnstakeItem
          item={item}
          isSelected={item.index === selectedIndex}
          onPress={() => {
            onSelect(item.index);
            chooser.current?.closeModal();
          }}
        />
      )}
      renderSelected={() => <CancelUnstakeSelectorField item={requests[selectedIndex]} />}
    />
  );
}

/**
 * The closed state of the selector. Without a request, as when the list is empty, it shows a
 * prompt in place of the amount and no status icon.
 */
function CancelUnstakeSelectorField({ item }: { item: UnstakingInfo | undefined }) {
  const { colorTextLight4 } = useQuilletTheme().qlThemes;
  // The hook has to run on every render, so it is called even when there is no request and the
  // chain is undefined.
  const { symbol, decimals } = useGetNativeTokenBasicInfo(item?.chain);
  return (
    <FieldRow
      label={i18n.inputLabel.selectAnUnstakeRequest}
      picture={item && <RequestStatusIcon status={item.status} />}
      content={
        item ? (
          <Number value={item.claimable} decimal={decimals} suffix={symbol} size={14} style={{ flex: 1 }} />
        ) : (
          i18n.stakingScreen.selectUnstakeRequest
        )
      }
      textColor={colorTextLight4}
      showCaret
      outerStyle={{ marginBottom: 0 }}
    />
  );
}
