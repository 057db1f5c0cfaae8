/*
 * Lets the user choose one nomination of a stake from a full-size list with search. The
 * validator's address is the key throughout: it marks the selected row, is reported on a press and
 * finds the nomination for the closed field. The parent holds the chosen address, and both rows
 * and field get their name from the same function.
 */
import { useRef } from 'react';
import { toShort } from '@/base/toShort';
import type { ChooserHandle } from '@/components/choosers/Chooser';
import { createSearch } from '@/components/choosers/createSearch';
import { FullSizeSelectModal } from '@/components/choosers/FullSizeSelectModal';
import { Avatar, Number, Typography } from '@/components/design-system-ui';
import { FieldRow } from '@/components/fields/FieldRow';
import { useGetNativeTokenBasicInfo } from '@/core/chains/useGetNativeTokenBasicInfo';
import type { NominationInfo } from '@/core/messages/records/earning';
import { i18n } from '@/i18n/i18n';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { ChoiceRow } from './ChoiceRow';

interface NominationSelectorProps {
  /**
   * Addresses should differ within the list: two entries with the same one would both be marked,
   * and the field would show the first.
   */
  nominators: NominationInfo[];
  /** Address of the chosen one. */
  selectedValue: string;
  /**
   * Gets the address of the pressed nomination, not the nomination itself.
   */
  onSelectItem: (address: string) => void;
  disabled: boolean;
}

/**
 * Search covers the full address, although the rows may show a shortened one or just the identity.
 */
const searchNominations = createSearch(({ validatorIdentity, validatorAddress }: NominationInfo) => [
  validatorIdentity,
  validatorAddress,
]);
/**
 * With || an empty identity also falls back to the shortened address, so no row is left without a
 * name.
 */
const getName = ({ validatorIdentity, validatorAddress }: NominationInfo) =>
  validatorIdentity || toShort(validatorAddress);

/** Chooses whose part of the stake is taken back. */
export function NominationSelector({ nominators, selectedValue, onSelectItem, disabled }: NominationSelectorProps) {
  const chooser = useRef<ChooserHandle>(null);
  return (
    <FullSizeSelectModal
      ref={chooser}
      selectModalType="single"
      title={i18n.header.selectCollator}
      items={nominators}
      selectedValueMap={{ [selectedValue]: true }}
      disabled={disabled}
      searchFunc={searchNominations}
      renderCustomItem={({ item }) => (
        <StakingNominationItem
          nominationInfo={item}
          isSelected={item.validatorAddress === selectedValue}
          onSelectItem={(address) => {
            // The choice is reported first and the list closed after it; the selector doesn't wait
            // for the parent to accept.
            onSelectItem(address);
            chooser.current?.closeModal();
          }}
        />
      )}
      renderSelected={() => (
        <NominationSelectorField item={nominators.find((item) => item.validatorAddress === selectedValue)} />
      )}
    />
  );
}

/**
 * The closed state of the selector. An address that matches no nomination, for instance after a
 * change of account, gives no item, and the field then shows its prompt in a paler colour and no
 * picture.
 */
function NominationSelectorField({ item }: { item: NominationInfo | undefined }) {
  const { colorTextLight1, colorTextLight4 } = useQuilletTheme().qlThemes;
  return (
    <FieldRow
      label={i18n.inputLabel.selectCollator}
      picture={item && <Avatar value={item.validatorAddress} size={24} />}
      content={item ? getName(item) : i18n.stakingScreen.selectedCollator}
      textColor={item ? colorTextLight1 : colorTextLight4}
      showCaret
      outerStyle={{ marginBottom: 0 }}
    />
  );
}

interface StakingNominationItemProps {
  nominationInfo: NominationInfo;
  isSelected: boolean;
  onSelectItem: (address: string) => void;
}

/**
 * A nomination in the list: the name above the amount still staked with that validator. The row
 * hands the press on with its address filled in.
 */
function StakingNominationItem({ nominationInfo, isSelected, onSelectItem }: StakingNominationItemProps) {
  const { colorTextLight1 } = useQuilletTheme().qlThemes;
  const { validatorAddress, activeStake, chain } = nominationInfo;
  // activeStake is in the smallest units of the nomination's chain, so its decimals are needed to
  // show it.
  const { symbol, decimals } = useGetNativeTokenBasicInfo(chain);
  return (
    <ChoiceRow address={validatorAddress} isSelected={isSelected} onPress={() => onSelectItem(validatorAddress)}>
      <Typography.Text ellipsis style={{ color: colorTextLight1 }}>
        {getName(nominationInfo)}
      </Typography.Text>
      <Number
        value={activeStake}
        decimal={decimals}
        prefix={i18n.message.bonded}
        suffix={symbol}
        size={12}
        intOpacity={0.45}
        decimalOpacity={0.45}
        unitOpacity={0.45}
      />
    </ChoiceRow>
  );
}
