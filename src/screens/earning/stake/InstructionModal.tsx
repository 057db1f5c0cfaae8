import { ApertureIcon, CheckCircleIcon, CoinsIcon, EyeIcon, PlusCircleIcon, ThumbsUpIcon } from 'phosphor-react-native';
import type { Ref } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { STAKING_QUEST_FAQ_URL } from '@/base/settings';
import { Button, QlModal, Typography } from '@/components/design-system-ui';
import type { SheetHandle } from '@/components/design-system-ui/modal/ModalBaseV2';
import { getButtonIcon } from '@/components/getButtonIcon';
import { openLink } from '@/platform/links';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { InstructionItem, type InstructionItemProps } from './InstructionItem';

const instructions: (InstructionItemProps & { id: string })[] = [
  {
    id: 'ins_1',
    icon: ApertureIcon,
    color: 'rgba(230, 71, 142, 1)',
    title: 'Mint an NFT before staking',
    content:
      'Do you take part in an exchange’s Vara quest? Mint an NFT before you stake, or you get no rewards for it.',
  },
  {
    id: 'state_2',
    icon: CoinsIcon,
    color: 'rgba(230, 220, 37, 1)',
    title: 'Unstake and withdraw',
    content:
      'Staked funds are locked. Unstake them at any time and withdraw them seven days later: neither happens by itself, and both cost network fees.',
  },
  {
    id: 'state_3',
    icon: CheckCircleIcon,
    color: 'rgba(76, 234, 172, 1)',
    title: 'Keep your free balance',
    content:
      'Keep at least 12 VARA in your transferable balance: for the existential deposit and the fees of staking, unstaking and withdrawing.',
  },
  {
    id: 'state_4',
    icon: EyeIcon,
    color: 'rgba(78, 180, 242, 1)',
    title: 'Track your stake',
    content: 'Look at your stake now and then: its rewards and its status change over time.',
  },
  {
    id: 'state_5',
    icon: ThumbsUpIcon,
    color: 'rgba(170, 218, 98, 1)',
    title: 'Select active pool',
    content: 'Better choose a pool that is active. The FAQ lists them.',
  },
];

export interface InstructionModalProps {
  modalRef?: Ref<SheetHandle>;
  modalVisible: boolean;
  setDetailModalVisible: (isVisible: boolean) => void;
  modalTitle: string;
  onPressStake: () => void;
}

/** What to know before staking in pools of Vara. */
export function InstructionModal({
  modalRef,
  modalVisible,
  setDetailModalVisible,
  modalTitle,
  onPressStake,
}: InstructionModalProps) {
  const { height } = useWindowDimensions();
  const { colorTextSecondary, colorLink } = useQuilletTheme().qlThemes;
  return (
    <QlModal
      isUseModalV2
      isAllowSwipeDown={false}
      modalBaseV2Ref={modalRef}
      modalVisible={modalVisible}
      setVisible={setDetailModalVisible}
      modalTitle={modalTitle}
      titleTextAlign="center"
      titleStyle={styles.centered}
      onBackButtonPress={() => setDetailModalVisible(false)}
      footer={
        <View style={styles.footer}>
          <Button block icon={getButtonIcon(PlusCircleIcon)} onPress={onPressStake}>
            Stake
          </Button>
        </View>
      }
    >
      <ScrollView style={{ maxHeight: height * 0.55 }} showsVerticalScrollIndicator={false}>
        {instructions.map(({ id, ...item }) => (
          <InstructionItem key={id} {...item} />
        ))}
      </ScrollView>
      <Typography.Text style={[styles.centered, { color: colorTextSecondary }]}>
        {'For more information and staking instructions, read '}
        <Typography.Text
          accessibilityRole="link"
          style={{ color: colorLink }}
          onPress={() => void openLink(STAKING_QUEST_FAQ_URL)}
        >
          this FAQ.
        </Typography.Text>
      </Typography.Text>
    </QlModal>
  );
}

const styles = StyleSheet.create({
  centered: { textAlign: 'center' },
  footer: { flexDirection: 'row', paddingTop: 16 },
});
