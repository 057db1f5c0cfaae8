import { StyleSheet } from 'react-native';
import { Button } from '@/components/design-system-ui';
import type { ButtonProps } from '@/components/design-system-ui/button/Button';

/** One of several buttons that share the width of the popup: on small phones the words need almost all the room. */
export const FooterButton = (props: ButtonProps) => <Button block style={styles.narrow} {...props} />;

const styles = StyleSheet.create({ narrow: { paddingHorizontal: 6 } });
