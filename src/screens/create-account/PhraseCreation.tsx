import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import type { KeyType } from '@/base/records/accounts';
import { ContainerWithSubHeader } from '@/components/screen-frame/ContainerWithSubHeader';
import { kvStore } from '@/core/kvStore';
import { explainError } from '@/core/messages/explainError';
import { createSeedV2, generateBTCSeed } from '@/core/messages/requests';
import { toast } from '@/core/toast/toast';
import { i18n } from '@/i18n/i18n';
import { createAccounts, createBitcoinAccount } from '@/services/user/createAccounts';
import { InitSecretPhrase } from './InitSecretPhrase';
import { leaveCreation } from './leaveCreation';
import { TnCSeedPhraseModal } from './TnCSeedPhraseModal';
import { useNoWayBack } from './useNoWayBack';
import { VerifySecretPhrase } from './VerifySecretPhrase';

export interface PhraseCreationProps {
  name: string;
  keyTypes: KeyType[];
  isBitcoin: boolean;
  isBack: boolean;
}

const showTrouble = (error: Error) => toast.show(explainError(error), { type: 'danger' });

/** Shows a new phrase, has it confirmed word by word, and makes its accounts. The phrase stays in this component. */
export function PhraseCreation({ name, keyTypes, isBitcoin, isBack }: PhraseCreationProps) {
  const navigation = useNavigation();
  const [seed, setSeed] = useState<string>();
  const [isVerifying, setIsVerifying] = useState(false);
  const [isBusy, setIsBusy] = useState(false);
  // No control of this build opens the sheet.
  const [isSafetyShown, setIsSafetyShown] = useState(false);
  useNoWayBack(isBusy);

  const askForSeed = useEffectEvent(() =>
    isBitcoin ? generateBTCSeed() : createSeedV2(undefined, undefined, keyTypes),
  );
  useEffect(() => {
    askForSeed().then((reply) => setSeed(reply.seed), showTrouble);
  }, []);

  const onCreateAccount = async () => {
    if (!seed) return;
    setIsBusy(true);
    try {
      await (isBitcoin ? createBitcoinAccount(name, seed) : createAccounts(name, seed, keyTypes));
      await leaveCreation(isBack, navigation.goBack);
    } catch (error) {
      showTrouble(error as Error);
      setIsBusy(false);
    }
  };

  return (
    <ContainerWithSubHeader
      title={isVerifying ? i18n.header.verifySeedPhrase : i18n.header.yourSeedPhrase}
      disabled={isBusy}
      onPressBack={() => (isVerifying ? setIsVerifying(false) : navigation.goBack())}
    >
      {!!seed && !isVerifying && <InitSecretPhrase seed={seed} onPressSubmit={() => setIsVerifying(true)} />}
      {!!seed && isVerifying && (
        <VerifySecretPhrase seed={seed} isBusy={isBusy} navigation={navigation} onPressSubmit={onCreateAccount} />
      )}
      {isSafetyShown && !isVerifying && (
        <TnCSeedPhraseModal
          isVisible={isSafetyShown}
          setVisible={setIsSafetyShown}
          onBackButtonPress={() => navigation.goBack()}
          onPressSubmit={(dontShowAgain) => {
            setIsSafetyShown(false);
            kvStore.set('hide-seed-phrase-instruction', dontShowAgain);
          }}
        />
      )}
    </ContainerWithSubHeader>
  );
}
