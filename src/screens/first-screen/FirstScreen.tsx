import { PlusCircleIcon } from 'phosphor-react-native';
import { useEffect, useState } from 'react';
import { WelcomeScreen } from '@/components/welcome/WelcomeScreen';
import { kvStore } from '@/core/kvStore';
import type { ScreenProps } from '@/core/navigation/routes';
import { i18n } from '@/i18n/i18n';
import { onLink, openLink } from '@/platform/links';
import { AccountActionButton } from './AccountActionButton';
import { replaceEarningLink } from './earningLinks';
import { GeneralTermModal } from './GeneralTermModal';

/** Greets a user who has a master password, but no account yet. Home follows the link that launched the app. */
export function FirstScreen({ navigation }: ScreenProps<'FirstScreen'>) {
  // No control of this build opens the terms; their text is refreshed all the same.
  const [isTermsShown, setIsTermsShown] = useState(false);
  const create = () => navigation.navigate('CreateAccount', {});

  useEffect(
    () =>
      onLink((url) => {
        const link = replaceEarningLink(url);
        if (link) void openLink(link);
      }),
    [],
  );

  return (
    <WelcomeScreen>
      <AccountActionButton
        item={{
          key: 'create',
          icon: PlusCircleIcon,
          title: i18n.welcomeScreen.createAccLabel,
          subTitle: i18n.welcomeScreen.createAccMessage,
          onPress: create,
        }}
      />
      <GeneralTermModal
        modalVisible={isTermsShown}
        setVisible={setIsTermsShown}
        onPressAcceptBtn={() => {
          kvStore.set('isOpenGeneralTermFirstTime', true);
          setIsTermsShown(false);
          create();
        }}
      />
    </WelcomeScreen>
  );
}
