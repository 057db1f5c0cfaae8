/*
 * Shows a message in Markdown with its buttons, and instructions before the action of a button
 * that asks for them. A press goes through `press`, which either opens the instructions or calls
 * `finish`; both buttons of the instructions end in `finish` too. The parent owns the visibility
 * and is told by `onCloseModal`, while the state for the instructions is kept here. A link within
 * the message takes a path of its own and doesn't report a button.
 */
import { useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { QlModal } from '@/components/design-system-ui';
import { GlobalInstructionModal } from '@/components/instructions/GlobalInstructionModal';
import { Markdown } from '@/components/markdown/Markdown';
import { deviceHeight } from '@/core/device';
import { openContentLink } from '@/core/remote-content/openContentLink';
import { findInstructionSet, readInstructionSets } from '@/core/remote-content/readInstructions';
import type { AppPopupButton } from '@/core/store/records/staticContent';
import { SheetScrollView } from '@/platform/sheet-scroll-view';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { OnlineButtonGroups } from './OnlineButtonGroups';

export interface GlobalModalProps {
  visible: boolean;
  title: string;
  /** Markdown. */
  message: string;
  /**
   * May be empty: without external buttons the user can then close the message by the backdrop or
   * the back button.
   */
  buttons: AppPopupButton[];
  onCloseModal: () => void;
  /** Gets the address of the pressed button. */
  onPressButton?: (url?: string) => void;
  /** Take the place of `buttons`. */
  externalButtons?: ReactNode;
}

/** A message from the service to the user. It closes by its buttons alone, unless it has none. */
export function GlobalModal({
  visible,
  title,
  message,
  buttons,
  onCloseModal,
  onPressButton,
  externalButtons,
}: GlobalModalProps) {
  const { size } = useQuilletTheme().qlThemes;
  const [instructionSets] = useState(readInstructionSets);
  const [isInstructing, setIsInstructing] = useState(false);
  // There is one instruction dialog for the whole message, filled from the first button that has
  // an instruction.
  const instructionButton = buttons.find(({ instruction }) => instruction);
  const instruction = instructionButton?.instruction;
  const instructionSet = findInstructionSet(instructionSets, instruction);
  // Decides how the message may be left: true blocks the backdrop and the back button, so that the
  // user has to choose.
  const hasButtons = buttons.length > 0 || Boolean(externalButtons);

  // The one way out for an answer. The caller hears of the address first and of the closing after
  // it. Cancelled instructions come here without an address, so the message closes and
  // `onPressButton` gets undefined.
  const finish = (url?: string) => {
    setIsInstructing(false);
    onPressButton?.(url);
    onCloseModal();
  };
  const press = (url: string | undefined, hasInstruction: boolean) => {
    // A button whose instruction set was not found finishes at once, so a missing set can't block
    // the answer.
    if (instructionSet && hasInstruction) setIsInstructing(true);
    else finish(url);
  };
  const openOwnLink = (url: string) => {
    // The message is closed before the link is followed, so that it doesn't cover the place the
    // link leads to.
    onCloseModal();
    openContentLink(url);
  };
  // Incoming links close sheets that are not shown, too.
  const onClosed = () => {
    // Without buttons, closing is itself the answer: `finish` runs with no address and
    // `onPressButton` is still called. With buttons the answer is reported by their own handlers,
    // so closing is all that is left.
    if (visible) (hasButtons ? onCloseModal : finish)();
  };
  return (
    <>
      <QlModal
        isUseModalV2
        modalVisible={visible}
        setVisible={onClosed}
        modalTitle={title}
        titleTextAlign="center"
        isAllowSwipeDown={false}
        disabledOnPressBackDrop={hasButtons}
        onBackButtonPress={hasButtons ? () => undefined : onClosed}
        footer={externalButtons ?? <OnlineButtonGroups buttons={buttons} onPressButton={press} />}
      >
        <SheetScrollView style={{ maxHeight: deviceHeight * 0.6 }} showsVerticalScrollIndicator={false}>
          <View style={{ paddingVertical: size }}>
            <Markdown content={message} onOpenOwnLink={openOwnLink} />
          </View>
        </SheetScrollView>
      </QlModal>
      {instruction && instructionSet && (
        <GlobalInstructionModal
          visible={visible && isInstructing}
          setVisible={setIsInstructing}
          instruction={instruction}
          instructionSet={instructionSet}
          onPressCancelBtn={() => finish()}
          onPressConfirmBtn={() => finish(instructionButton.action?.url)}
        />
      )}
    </>
  );
}
