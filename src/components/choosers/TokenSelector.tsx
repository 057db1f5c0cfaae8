/*
 * Sets up the full-screen chooser for picking one token, with fixed texts and an empty list that
 * can lead to the import of a token. The owner holds the handle and passes it in; the same handle
 * serves here to close the sheet before the import screen opens.
 */
import { useNavigation } from '@react-navigation/native';
import { MagnifyingGlassIcon } from 'phosphor-react-native';
import { useEffect, type RefObject } from 'react';
import { EmptyList } from '@/components/empty-states/EmptyList';
import type { TokenRecord } from '@/components/select-items/chooserRows';
import { i18n } from '@/i18n/i18n';
import { setSoftKeyboardMode } from '@/platform/keyboard';
import type { ChooserHandle, ChooserProps } from './Chooser';
import { FullSizeSelectModal } from './FullSizeSelectModal';

/**
 * Owners can set just these props of the chooser. Title, placeholder, single mode and empty list
 * are fixed below, after the spread, and so win over it.
 */
export interface TokenSelectorProps<Token extends TokenRecord> extends Pick<
  ChooserProps<Token>,
  | 'items'
  | 'selectedValueMap'
  | 'onSelectItem'
  | 'disabled'
  | 'renderSelected'
  | 'closeModalAfterSelect'
  | 'isShowContent'
  | 'isShowInput'
  | 'children'
  | 'renderCustomItem'
  | 'defaultValue'
  | 'acceptDefaultValue'
> {
  tokenSelectorRef: RefObject<ChooserHandle | null>;
  /** For a chooser of accounts beneath this one: it gives way when the user goes to import a token. */
  onCloseAccountSelector?: () => void;
  /** Offers the import of a token where none is found. */
  showAddBtn?: boolean;
}

/**
 * With `showAddBtn` false the empty list gets no button label, while its title and message stay.
 */
export function TokenSelector<Token extends TokenRecord>({
  tokenSelectorRef,
  onCloseAccountSelector,
  showAddBtn = true,
  ...props
}: TokenSelectorProps<Token>) {
  const navigation = useNavigation();
  // Runs once when the selector mounts, not each time its sheet opens.
  useEffect(() => setSoftKeyboardMode('pan'), []);

  // Both sheets are told to close before the navigation starts, so that neither is left open over
  // the import screen. The account chooser is optional and may be absent.
  const openImport = () => {
    onCloseAccountSelector?.();
    tokenSelectorRef.current?.onCloseModal();
    navigation.navigate('ImportToken');
  };
  return (
    <FullSizeSelectModal
      {...props}
      ref={tokenSelectorRef}
      selectModalType="single"
      selectModalItemType="token"
      title={i18n.header.selectToken}
      placeholder={i18n.placeholder.searchToken}
      renderListEmptyComponent={() => (
        <EmptyList
          icon={MagnifyingGlassIcon}
          title={i18n.emptyScreen.selectorEmptyTitle}
          message={i18n.emptyScreen.selectorEmptyMessage}
          addBtnLabel={showAddBtn ? i18n.header.importToken : undefined}
          onPressAddBtn={openImport}
        />
      )}
    />
  );
}
