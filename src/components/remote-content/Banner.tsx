/*
 * Draws one banner picture and decides what a press does. If an instruction set is found for the
 * banner, the press opens the instructions first, and confirming them leads to the same `open`
 * that a banner without instructions calls at once. Cancelling only hides the instructions, so the
 * next press shows them again.
 */
import { useState } from 'react';
import { StyleSheet, TouchableOpacity } from 'react-native';
import { BUTTON_ACTIVE_OPACITY } from '@/base/constants';
import { GlobalInstructionModal } from '@/components/instructions/GlobalInstructionModal';
import { findInstructionSet } from '@/core/remote-content/readInstructions';
import type { AppBannerData } from '@/core/store/records/staticContent';
import { Picture } from '@/platform/picture';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

export interface BannerProps {
  data: AppBannerData;
  instructionDataList: Record<string, unknown>[];
  /**
   * Gets undefined when the banner has no action.
   */
  onPressBanner: (url?: string) => void;
}

/** A picture that opens its page, after its instructions if it has some. */
export function Banner({ data, instructionDataList, onPressBanner }: BannerProps) {
  const { borderRadiusLG } = useQuilletTheme().qlThemes;
  const [isInstructing, setIsInstructing] = useState(false);
  const { media, instruction } = data;
  // A banner may name an instruction that has no entry in the list. It then counts as one without
  // instructions, and the press opens the page directly.
  const instructionSet = findInstructionSet(instructionDataList, instruction);
  const open = () => onPressBanner(data.action?.url);
  return (
    <>
      <TouchableOpacity
        accessibilityRole="imagebutton"
        activeOpacity={BUTTON_ACTIVE_OPACITY}
        onPress={() => (instructionSet ? setIsInstructing(true) : open())}
      >
        <Picture source={media} style={[styles.picture, { borderRadius: borderRadiusLG }]} />
      </TouchableOpacity>
      {instruction && instructionSet && (
        <GlobalInstructionModal
          visible={isInstructing}
          setVisible={setIsInstructing}
          instruction={instruction}
          instructionSet={instructionSet}
          onPressCancelBtn={() => setIsInstructing(false)}
          onPressConfirmBtn={() => {
            // The instructions are hidden before the parent gets the address, so they don't stay
            // open over whatever it shows.
            setIsInstructing(false);
            open();
          }}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({ picture: { width: '100%', height: 88 } });
