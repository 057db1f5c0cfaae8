import { StyleSheet } from 'react-native';
import { Number, type NumberProps } from '@/components/design-system-ui/number/Number';

/** Goes on in the next line where it is too long: an amount whose first digits are cut reads as another one. */
export function WholeNumber({ textStyle, ...props }: Omit<NumberProps, 'style'>) {
  return <Number {...props} textStyle={[textStyle, styles.part]} style={styles.wrapping} />;
}

const styles = StyleSheet.create({
  wrapping: { flexShrink: 1, maxWidth: '100%', flexWrap: 'wrap', justifyContent: 'flex-end' },
  part: { maxWidth: '100%', textAlign: 'right' },
});
