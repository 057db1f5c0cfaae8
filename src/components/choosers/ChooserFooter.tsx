/*
 * Draws the row below a list in which several items can be chosen: a secondary button with just an
 * icon, then a block button with icon and label. Each appears only when its object is passed, so a
 * chooser can have one, both or neither. The row keeps no state: the parent decides whether a
 * button is disabled and what a press does.
 */
import type { Icon as PhosphorIcon } from 'phosphor-react-native';
import { StyleSheet, View } from 'react-native';
import { Button, Icon } from '@/components/design-system-ui';
import { MarginBottomForSubmitButton } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

export interface ChooserApplyButton {
  label: string;
  icon: PhosphorIcon;
  applyBtnDisabled?: boolean;
  onPressApplyBtn: () => void;
}

export interface ChooserCustomButton {
  icon: PhosphorIcon;
  customBtnDisabled?: boolean;
  onPressCustomBtn: () => void;
}

export interface ChooserFooterProps {
  applyBtn?: ChooserApplyButton;
  customBtn?: ChooserCustomButton;
}

/** The buttons that end a choice of several items. */
export function ChooserFooter({ applyBtn, customBtn }: ChooserFooterProps) {
  const { padding, sizeSM, colorWhite, colorTextLight5 } = useQuilletTheme().qlThemes;
  // The icon gets its color apart from the button, so it has to follow the same flag. A flag that
  // is left out arrives as undefined, takes the default false and gives `colorWhite`; true gives
  // `colorTextLight5`.
  const iconColor = (isDisabled = false) => (isDisabled ? colorTextLight5 : colorWhite);
  return (
    <View
      style={[
        styles.row,
        MarginBottomForSubmitButton,
        { paddingHorizontal: padding, paddingTop: padding, gap: sizeSM },
      ]}
    >
      {customBtn && (
        <Button
          type="secondary"
          disabled={customBtn.customBtnDisabled}
          icon={<Icon phosphorIcon={customBtn.icon} size="lg" iconColor={iconColor(customBtn.customBtnDisabled)} />}
          onPress={() => customBtn.onPressCustomBtn()}
        />
      )}
      {applyBtn && (
        <Button
          block
          disabled={applyBtn.applyBtnDisabled}
          icon={
            <Icon
              phosphorIcon={applyBtn.icon}
              size="lg"
              weight="fill"
              iconColor={iconColor(applyBtn.applyBtnDisabled)}
            />
          }
          onPress={() => applyBtn.onPressApplyBtn()}
        >
          {applyBtn.label}
        </Button>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ row: { width: '100%', flexDirection: 'row' } });
