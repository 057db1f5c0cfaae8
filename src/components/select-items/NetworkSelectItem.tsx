/*
 * Makes the network row pressable and leaves its looks to the content component. The gap between
 * rows is a margin of the touchable, so a tap there presses neither row.
 */
import { StyleSheet, TouchableOpacity } from 'react-native';
import { NetworkSelectItemContent, type NetworkSelectItemContentProps } from './NetworkSelectItemContent';

export interface NetworkSelectItemProps extends NetworkSelectItemContentProps {
  onSelectNetwork?: () => void;
}

export function NetworkSelectItem({ onSelectNetwork, ...contentProps }: NetworkSelectItemProps) {
  return (
    <TouchableOpacity accessibilityRole="button" onPress={onSelectNetwork} style={styles.row}>
      <NetworkSelectItemContent {...contentProps} />
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({ row: { marginBottom: 8 } });
