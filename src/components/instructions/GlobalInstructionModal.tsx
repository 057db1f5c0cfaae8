import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button, Typography } from '@/components/design-system-ui';
import { QlFullSizeModal } from '@/components/design-system-ui/modal/QlFullSizeModal';
import type { AppInstructionSet } from '@/core/remote-content/readInstructions';
import type { AppInstructionRef } from '@/core/store/records/staticContent';
import { Picture } from '@/platform/picture';
import { FontSemiBold } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { InstructionBox } from './InstructionBox';

export interface GlobalInstructionModalProps {
  visible: boolean;
  /** Called with false when something other than the user's answer takes the sheet away, such as a link. */
  setVisible: (isVisible: boolean) => void;
  instruction: AppInstructionRef;
  instructionSet: AppInstructionSet;
  onPressCancelBtn: () => void;
  onPressConfirmBtn: () => void;
}

/** Steps to read before a button or a banner of the service does what it is for. */
export function GlobalInstructionModal({
  visible,
  setVisible,
  instruction,
  instructionSet: { title, media, instructions },
  onPressCancelBtn,
  onPressConfirmBtn,
}: GlobalInstructionModalProps) {
  const theme = useQuilletTheme().qlThemes;
  const { top, bottom } = useSafeAreaInsets();
  return (
    <QlFullSizeModal isUseModalV2 modalVisible={visible} setVisible={setVisible} onBackButtonPress={onPressCancelBtn}>
      <View
        style={[styles.column, { gap: theme.size, paddingTop: top + theme.size, paddingBottom: bottom + theme.size }]}
      >
        <Typography.Text
          style={[
            styles.title,
            {
              color: theme.colorTextBase,
              fontSize: theme.fontSizeHeading4,
              lineHeight: theme.fontSizeHeading4 * theme.lineHeightHeading4,
            },
          ]}
        >
          {title || 'Instruction'}
        </Typography.Text>
        {!!media && <Picture source={media} style={[styles.picture, { borderRadius: theme.borderRadiusLG }]} />}
        <ScrollView style={styles.steps} showsVerticalScrollIndicator={false}>
          <View style={{ gap: theme.sizeSM }}>
            {instructions.map((step, index) => (
              // oxlint-disable-next-line react/no-array-index-key -- the steps have no identity but their place
              <InstructionBox key={index} {...step} />
            ))}
          </View>
        </ScrollView>
        <View style={[styles.buttons, { gap: theme.sizeSM }]}>
          <Button block type="secondary" onPress={onPressCancelBtn}>
            {instruction.cancel_label}
          </Button>
          <Button block onPress={onPressConfirmBtn}>
            {instruction.confirm_label}
          </Button>
        </View>
      </View>
    </QlFullSizeModal>
  );
}

const styles = StyleSheet.create({
  column: { flex: 1, width: '100%', paddingHorizontal: 16 },
  title: { ...FontSemiBold, textAlign: 'center' },
  picture: { width: '100%', height: 120 },
  steps: { flex: 1 },
  buttons: { flexDirection: 'row' },
});
