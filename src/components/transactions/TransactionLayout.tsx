import type { ReactNode } from 'react';
import { KeyboardAvoidingView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ScreenContainer } from '@/components/screen-frame/ScreenContainer';
import { TransactionHeader, type TransactionHeaderProps } from './TransactionHeader';

export interface TransactionLayoutProps extends Omit<TransactionHeaderProps, 'showRightIcon' | 'onPressRightIcon'> {
  children?: ReactNode;
  showRightHeaderButton?: boolean;
  onPressRightHeaderBtn?: () => void;
}

/** The frame of the earning and swap screens. */
export function TransactionLayout({
  children,
  showRightHeaderButton = false,
  onPressRightHeaderBtn,
  ...headerProps
}: TransactionLayoutProps) {
  const { bottom } = useSafeAreaInsets();
  return (
    <KeyboardAvoidingView behavior="padding" style={styles.frame}>
      <ScreenContainer>
        <TransactionHeader
          {...headerProps}
          showRightIcon={showRightHeaderButton}
          onPressRightIcon={onPressRightHeaderBtn}
        />
        {children}
        <View style={{ height: bottom }} />
      </ScreenContainer>
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({ frame: { flex: 1 } });
