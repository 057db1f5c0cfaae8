import { CheckCircleIcon, XCircleIcon } from 'phosphor-react-native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AlertBox } from '@/components/alert-box/AlertBox';
import { Button, QlModal, Typography } from '@/components/design-system-ui';
import { InputText } from '@/components/fields/InputText';
import { getButtonIcon } from '@/components/getButtonIcon';
import { i18n } from '@/i18n/i18n';
import { platformName } from '@/platform/platform-name';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import {
  readSlippage,
  SLIPPAGE_OPTIONS,
  toPercent,
  toSlippageChoice,
  typeSlippage,
  type SlippageOption,
  type SlippageValue,
} from '../slippage';

export interface SlippageModalProps {
  modalVisible: boolean;
  setModalVisible: (isVisible: boolean) => void;
  slippageValue: SlippageValue;
  onApplySlippage?: (value: SlippageValue) => void;
}

/** How far the price may move before the swap is off. It always opens with the current slippage. */
export const SlippageModal = (props: SlippageModalProps) => props.modalVisible && <SlippageSheet {...props} />;

function SlippageSheet({ setModalVisible, slippageValue, onApplySlippage }: SlippageModalProps) {
  const { colorBgSecondary, colorBgInput, colorPrimary, colorTextLight1, colorTextLight4, ...theme } =
    useQuilletTheme().qlThemes;
  const [choice, setChoice] = useState(() => toSlippageChoice(slippageValue));
  const close = () => setModalVisible(false);
  const apply = () => {
    const value = readSlippage(choice);
    if (value) onApplySlippage?.(value);
    close();
  };

  return (
    <QlModal
      isUseModalV2
      modalVisible
      setVisible={setModalVisible}
      modalTitle="Slippage setting"
      isAllowSwipeDown={platformName === 'ios'}
      footer={
        <View style={[styles.row, { paddingTop: theme.padding }]}>
          <Button block type="secondary" icon={getButtonIcon(XCircleIcon)} onPress={close}>
            {i18n.buttonTitles.cancel}
          </Button>
          <Button block icon={getButtonIcon(CheckCircleIcon)} onPress={apply}>
            {i18n.buttonTitles.apply}
          </Button>
        </View>
      }
    >
      <View style={{ gap: theme.sizeSM }}>
        <View
          style={{
            backgroundColor: colorBgSecondary,
            borderRadius: theme.borderRadiusLG,
            padding: theme.paddingSM,
            gap: theme.sizeSM,
          }}
        >
          <Typography.Text style={{ color: colorTextLight4 }}>Select slippage tolerance</Typography.Text>
          <View style={styles.row}>
            {(Object.keys(SLIPPAGE_OPTIONS) as SlippageOption[]).map((option) => {
              const isChosen = 'option' in choice && choice.option === option;
              return (
                <Button
                  key={option}
                  block
                  size="xs"
                  accessibilityState={{ selected: isChosen }}
                  style={{ backgroundColor: isChosen ? colorPrimary : colorBgInput }}
                  onPress={() => setChoice({ option })}
                >
                  {`${toPercent(SLIPPAGE_OPTIONS[option])}%`}
                </Button>
              );
            })}
          </View>
          <Typography.Text style={{ color: colorTextLight4 }}>Or custom slippage</Typography.Text>
          <InputText
            value={'text' in choice ? choice.text : ''}
            onChangeText={(text) => setChoice(typeSlippage(choice, text))}
            onSubmitField={apply}
            placeholder="0.1 - 2"
            keyboardType="numeric"
            containerStyle={{ backgroundColor: colorBgInput, marginBottom: 0 }}
            rightIcon={
              <Typography.Text style={{ color: colorTextLight1, paddingRight: theme.paddingSM }}>%</Typography.Text>
            }
          />
        </View>
        <AlertBox
          type="warning"
          title={i18n.warningTitle.payAttention}
          description="Setting a high slippage tolerance can help transactions succeed, but you may not get such a good price. Use with caution."
        />
      </View>
    </QlModal>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 8 } });
