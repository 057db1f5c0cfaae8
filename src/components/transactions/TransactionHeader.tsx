import { useNavigation } from '@react-navigation/native';
import { InfoIcon } from 'phosphor-react-native';
import { StyleSheet, View } from 'react-native';
import { SubHeader } from '@/components/design-system-ui/header/SubHeader';
import { Header } from '@/components/header/Header';
import { i18n } from '@/i18n/i18n';

export interface TransactionHeaderProps {
  title: string;
  disableMainHeader?: boolean;
  disableLeftButton?: boolean;
  /** Without it the user goes back to where they came from. */
  onPressBack?: () => void;
  /** An information icon. */
  showRightIcon?: boolean;
  onPressRightIcon?: () => void;
  disableRightButton?: boolean;
}

export function TransactionHeader({
  title,
  disableMainHeader,
  disableLeftButton,
  onPressBack,
  showRightIcon = false,
  onPressRightIcon,
  disableRightButton,
}: TransactionHeaderProps) {
  const navigation = useNavigation();
  const goBack = () => {
    if (navigation.canGoBack()) navigation.goBack();
  };
  return (
    <View style={styles.headers}>
      <Header disabled={disableMainHeader} />
      <SubHeader
        title={title}
        titleTextAlign="left"
        disabled={disableLeftButton}
        onPressBack={onPressBack ?? goBack}
        rightIcon={showRightIcon ? InfoIcon : undefined}
        rightIconLabel={i18n.common.info}
        onPressRightIcon={onPressRightIcon}
        disableRightButton={disableRightButton}
      />
    </View>
  );
}

const styles = StyleSheet.create({ headers: { gap: 16 } });
