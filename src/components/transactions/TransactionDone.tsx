import { useNavigation } from '@react-navigation/native';
import { CheckCircleIcon } from 'phosphor-react-native';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { reformatAddress } from '@/base/addresses/reformatAddress';
import { Button, PageIcon, Typography } from '@/components/design-system-ui';
import { ContainerWithSubHeader } from '@/components/screen-frame/ContainerWithSubHeader';
import { useGoHome } from '@/core/navigation/useGoHome';
import { useHandlerHardwareBackPress } from '@/core/navigation/useHandlerHardwareBackPress';
import { askForReview } from '@/core/transactions/askForReview';
import type { TransactionKind } from '@/core/transactions/kinds';
import type { TransactionDoneInfo } from '@/core/transactions/useTransaction';
import { i18n } from '@/i18n/i18n';
import { useQuilletTheme } from '@/theme/useQuilletTheme';

export interface TransactionDoneProps {
  transactionDoneInfo: TransactionDoneInfo;
  /** After a withdrawal the app may ask for a review. */
  extrinsicType?: TransactionKind;
}

/** Takes the place of a transaction screen's form as soon as the transaction was accepted. */
export function TransactionDone({ transactionDoneInfo, extrinsicType }: TransactionDoneProps) {
  const { colorSuccess, colorTextLight1, colorTextLight4, padding, size, sizeSM } = useQuilletTheme().qlThemes;
  const navigation = useNavigation();
  const goHome = useGoHome();
  useHandlerHardwareBackPress(true);
  useEffect(() => {
    if (extrinsicType === 'staking.withdraw') void askForReview();
  }, [extrinsicType]);

  const { id, chain, address } = transactionDoneInfo;
  const openHistory = () =>
    navigation.navigate(
      'History',
      id && chain && address ? { chain, transactionId: id, address: reformatAddress(address) } : undefined,
    );

  return (
    <ContainerWithSubHeader title={i18n.message.submitted} onPressBack={() => goHome()}>
      <View style={[styles.body, { padding, gap: size }]}>
        <PageIcon icon={CheckCircleIcon} color={colorSuccess} />
        <Typography.Title level={4} style={[styles.text, { color: colorTextLight1 }]}>
          {i18n.message.transactionSubmit}
        </Typography.Title>
        <Typography.Text style={[styles.text, { color: colorTextLight4 }]}>
          {i18n.message.transactionSubmitMessage}
        </Typography.Text>
      </View>
      <View style={{ padding, gap: sizeSM }}>
        <Button type="secondary" onPress={openHistory}>
          {i18n.buttonTitles.viewTransaction}
        </Button>
        <Button onPress={() => goHome()}>{i18n.buttonTitles.backToHome}</Button>
      </View>
    </ContainerWithSubHeader>
  );
}

const styles = StyleSheet.create({
  body: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  text: { textAlign: 'center' },
});
