import { ArrowCircleRightIcon, CaretDownIcon } from 'phosphor-react-native';
import { useRef, useState } from 'react';
import {
  StyleSheet,
  View,
  type NativeScrollEvent,
  type ScrollViewInstance,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { ScrollView } from 'react-native-gesture-handler';
import { InputCheckBox } from '@/components/check-box/InputCheckBox';
import { Button, Icon, QlModal, Typography } from '@/components/design-system-ui';
import { Markdown } from '@/components/markdown/Markdown';
import { deviceHeight } from '@/core/device';
import { i18n } from '@/i18n/i18n';
import { showAlert } from '@/platform/alert';
import { platformName } from '@/platform/platform-name';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

/** In points: this near to its end a text counts as read. */
const END_ZONE = 20;

export interface TermModalProps {
  modalVisible: boolean;
  setVisible: (isVisible: boolean) => void;
  onPressAcceptBtn: () => void;
  /** Neither the backdrop nor a swipe closes the sheet. */
  disabledOnPressBackDrop?: boolean;
  title: string;
  /** Markdown. */
  content: string;
  checkboxLabel: string;
  beforeContent?: string;
  externalContentStyle?: StyleProp<ViewStyle>;
  /** False: the user may go on without reading to the end. */
  showAcceptBtn?: boolean;
}

const isAtEnd = ({ layoutMeasurement, contentOffset, contentSize }: NativeScrollEvent) =>
  layoutMeasurement.height + contentOffset.y >= contentSize.height - END_ZONE;

/** Terms that the user reads to their end and agrees to. */
export function TermModal({
  modalVisible,
  setVisible,
  onPressAcceptBtn,
  disabledOnPressBackDrop = false,
  title,
  content,
  checkboxLabel,
  beforeContent,
  externalContentStyle,
  showAcceptBtn = true,
}: TermModalProps) {
  const { colorTextLight1, colorTextLight4, colorTextLight5, margin } = useQuilletTheme().qlThemes;
  const [isTicked, setIsTicked] = useState(false);
  const [isRead, setIsRead] = useState(!showAcceptBtn);
  const text = useRef<ScrollViewInstance>(null);
  const heights = useRef({ view: 0, text: 0 });

  // A text that fits into the sheet can't be scrolled to its end.
  const measure = (measured: Partial<typeof heights.current>) => {
    Object.assign(heights.current, measured);
    if (heights.current.view > 0 && heights.current.text > 0 && heights.current.text <= heights.current.view) {
      setIsRead(true);
    }
  };
  const reset = () => {
    setIsTicked(false);
    setIsRead(false);
    heights.current = { view: 0, text: 0 };
  };
  const accept = () => {
    if (isTicked) onPressAcceptBtn();
    else
      showAlert(i18n.title.tickTheCheckbox, i18n.message.generalTermWarning, [{ text: i18n.buttonTitles.iUnderStand }]);
  };

  return (
    <QlModal
      isUseModalV2
      modalVisible={modalVisible}
      setVisible={setVisible}
      modalTitle={title}
      titleTextAlign="center"
      disabledOnPressBackDrop={disabledOnPressBackDrop}
      isAllowSwipeDown={platformName === 'ios' && !disabledOnPressBackDrop}
      onChangeModalVisible={reset}
    >
      <View style={{ width: '100%', gap: margin }}>
        {!!beforeContent && <Typography.Text style={{ color: colorTextLight1 }}>{beforeContent}</Typography.Text>}
        <ScrollView
          ref={text}
          testID="terms"
          bounces={false}
          style={[styles.text, externalContentStyle]}
          scrollEventThrottle={400}
          onScroll={({ nativeEvent }) => setIsRead(isAtEnd(nativeEvent))}
          onLayout={({ nativeEvent }) => measure({ view: nativeEvent.layout.height })}
          onContentSizeChange={(_, height) => measure({ text: height })}
        >
          <Markdown content={content} />
        </ScrollView>
        <View>
          {!isRead && (
            <Button
              type="secondary"
              size="xs"
              shape="circle"
              accessibilityLabel={i18n.buttonTitles.scrollInstruction}
              icon={<Icon phosphorIcon={CaretDownIcon} size="sm" iconColor={colorTextLight1} />}
              onPress={() => text.current?.scrollToEnd()}
              style={styles.toEnd}
            />
          )}
          <InputCheckBox
            needFocusCheckBox
            checkBoxSize={20}
            label={checkboxLabel}
            checked={isTicked}
            onPress={() => setIsTicked(!isTicked)}
          />
        </View>
        <Button
          disabled={!isRead}
          showDisableStyle={!isTicked}
          icon={
            <Icon
              phosphorIcon={ArrowCircleRightIcon}
              weight="fill"
              size="lg"
              iconColor={isRead && isTicked ? colorTextLight1 : colorTextLight5}
            />
          }
          onPress={accept}
        >
          {i18n.buttonTitles.continue}
        </Button>
        <Typography.Text size="sm" style={[styles.hint, { color: colorTextLight4 }]}>
          {i18n.buttonTitles.scrollInstruction}
        </Typography.Text>
      </View>
    </QlModal>
  );
}

const styles = StyleSheet.create({
  text: { maxHeight: deviceHeight / 2 },
  toEnd: { position: 'absolute', right: 0, bottom: '100%', marginBottom: 8, zIndex: 1 },
  hint: { textAlign: 'center' },
});
