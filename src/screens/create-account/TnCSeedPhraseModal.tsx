import { CheckCircleIcon } from 'phosphor-react-native';
import { useState } from 'react';
import { ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { InputCheckBox } from '@/components/check-box/InputCheckBox';
import { Button, Icon, QlModal, Typography } from '@/components/design-system-ui';
import { deviceHeight } from '@/core/device';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

const statements = [
  "Quillet doesn't keep any copy of your seed phrase and other backup methods such as JSON file or private key.",
  "Quillet can't help you recover your account once your seed phrase, JSON file or private key is lost.",
  'You must write down your seed phrase in the correct order. It is recommended that you store it in a secure offline location.',
  'You are NOT recommended to download and store your seed phrase in a digital device.',
];

export interface TnCSeedPhraseModalProps {
  isVisible: boolean;
  setVisible: (isVisible: boolean) => void;
  onPressSubmit: (dontShowAgain: boolean) => void;
  onBackButtonPress: () => void;
}

/** What the user has to understand before a phrase is shown. */
export function TnCSeedPhraseModal({
  isVisible,
  setVisible,
  onPressSubmit,
  onBackButtonPress,
}: TnCSeedPhraseModalProps) {
  const { colorTextLight4, size } = useQuilletTheme().qlThemes;
  const [ticked, setTicked] = useState<string[]>([]);
  const [dontShowAgain, setDontShowAgain] = useState(false);
  const toggle = (text: string) =>
    setTicked(ticked.includes(text) ? ticked.filter((other) => other !== text) : [...ticked, text]);

  return (
    <QlModal
      isUseModalV2
      modalVisible={isVisible}
      setVisible={setVisible}
      modalTitle="Keep your seed phrase safe"
      titleTextAlign="center"
      disabledOnPressBackDrop
      isAllowSwipeDown={false}
      onBackButtonPress={() => {
        setVisible(false);
        onBackButtonPress();
      }}
      footer={
        <Button disabled={ticked.length < statements.length} onPress={() => onPressSubmit(dontShowAgain)}>
          Continue
        </Button>
      }
    >
      <ScrollView style={styles.list} contentContainerStyle={{ gap: size }}>
        <Typography.Text style={{ color: colorTextLight4, textAlign: 'center' }}>
          Tap on all checkboxes to confirm you understand the importance of your seed phrase
        </Typography.Text>
        {statements.map((text) => (
          <InstructionItem key={text} text={text} isTicked={ticked.includes(text)} onPress={() => toggle(text)} />
        ))}
        <InputCheckBox
          label="Don’t show again"
          checked={dontShowAgain}
          onPress={() => setDontShowAgain(!dontShowAgain)}
        />
      </ScrollView>
    </QlModal>
  );
}

interface InstructionItemProps {
  text: string;
  isTicked: boolean;
  onPress: () => void;
}

function InstructionItem({ text, isTicked, onPress }: InstructionItemProps) {
  const { colorBgSecondary, colorSuccess, colorTextLight4, colorTextLight1 } = useQuilletTheme().qlThemes;
  return (
    <TouchableOpacity
      accessibilityRole="checkbox"
      accessibilityState={{ checked: isTicked }}
      onPress={onPress}
      style={[styles.item, { backgroundColor: colorBgSecondary }]}
    >
      <View>
        <Icon
          phosphorIcon={CheckCircleIcon}
          weight="fill"
          size="md"
          iconColor={isTicked ? colorSuccess : colorTextLight4}
        />
      </View>
      <Typography.Text style={[styles.text, { color: colorTextLight1 }]}>{text}</Typography.Text>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  list: { width: '100%', maxHeight: deviceHeight * 0.7 },
  item: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12, borderRadius: 8 },
  text: { flex: 1 },
});
