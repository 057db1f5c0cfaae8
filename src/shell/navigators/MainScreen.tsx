import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { PlatformPressable } from '@react-navigation/elements';
import { useFocusEffect } from '@react-navigation/native';
import { ChatCircleIcon, type Icon as PhosphorIcon, WalletIcon } from 'phosphor-react-native';
import { type ComponentProps, useEffect, useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BOTTOM_BAR_HEIGHT } from '@/base/constants';
import { ReferralModal } from '@/components/referral/ReferralModal';
import type { MainTabParamList } from '@/core/navigation/routes';
import { store, useAppSelector } from '@/core/store/store';
import { toast } from '@/core/toast/toast';
import { i18n } from '@/i18n/i18n';
import { updateReferralCode } from '@/services/user/updateReferralCode';
import { sendMissingReports } from '@/services/user/userReports';
import { ColorMap } from '@/theme/colorMap';
import { FontMedium } from '@/theme/sharedStyles';
import { getScreen } from '../screens';
import { suspendScreen } from './suspendScreen';

const Tab = createBottomTabNavigator<MainTabParamList>();

const drawIcon = (TabIcon: PhosphorIcon) =>
  function DrawnIcon({ color }: { color: string }) {
    return <TabIcon size={24} weight="fill" color={color} />;
  };

const TabButton = (props: ComponentProps<typeof PlatformPressable>) => (
  <PlatformPressable {...props} pressOpacity={1} android_ripple={{ color: 'transparent' }} />
);

/** Users who signed in before there were referral codes have none yet. */
function useMissingReferralCode(): void {
  const { userEmail, userHalvernAddress, userReferralCode } = useAppSelector(({ accountState }) => accountState);
  const isMissing = userHalvernAddress !== '' && userReferralCode === '';

  useEffect(() => {
    if (userEmail && isMissing) updateReferralCode(userEmail).catch(() => undefined);
  }, [userEmail, isMissing]);
}

export function MainScreen() {
  const { bottom } = useSafeAreaInsets();
  const [isInviting, setIsInviting] = useState(false);
  useMissingReferralCode();
  useFocusEffect(sendMissingReports);

  const invite = (event: { preventDefault: () => void }) => {
    event.preventDefault();
    // An invitation belongs to one account.
    if (store.getState().accountState.isAllAccount) toast.show('Please select account', { type: 'warning' });
    else setIsInviting(true);
  };

  return (
    <>
      <Tab.Navigator
        initialRouteName="Tokens"
        screenLayout={suspendScreen}
        screenOptions={{
          headerShown: false,
          tabBarActiveTintColor: ColorMap.light,
          tabBarInactiveTintColor: '#777777',
          tabBarAllowFontScaling: false,
          tabBarLabelStyle: { ...FontMedium, fontSize: 10 },
          tabBarStyle: { height: BOTTOM_BAR_HEIGHT + (bottom > 0 ? bottom - 15 : 0) },
          tabBarButton: TabButton,
        }}
      >
        <Tab.Screen
          name="Tokens"
          component={getScreen('Tokens')}
          options={{ tabBarLabel: i18n.tabName.tokens, tabBarIcon: drawIcon(WalletIcon) }}
        />
        <Tab.Screen
          name="Chats"
          component={getScreen('Chats')}
          options={{ tabBarLabel: 'Invite', tabBarHideOnKeyboard: true, tabBarIcon: drawIcon(ChatCircleIcon) }}
          listeners={{ tabPress: invite }}
        />
      </Tab.Navigator>
      <ReferralModal visible={isInviting} setVisible={setIsInviting} onClose={() => setIsInviting(false)} />
    </>
  );
}
