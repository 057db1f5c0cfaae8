/*
 * Sets up a stack that starts at the token groups and can open the details of one, without the
 * navigator's own header or animations.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { TokensStackParamList } from '@/core/navigation/routes';
import { stackRules } from '@/core/navigation/stackRules';
import { TokenGroupsDetail } from '../token-detail/TokenGroupsDetail';
import { TokenGroups } from './TokenGroups';

/**
 * Created outside the component, since a new navigator on each render would remount its screens
 * and lose their state.
 */
const Stack = createNativeStackNavigator<TokensStackParamList>();

/** The home tab "Tokens". */
export const CryptoScreen = () => (
  <Stack.Navigator
    initialRouteName="TokenGroups"
    screenOptions={{ headerShown: false, animation: 'none' }}
    UNSTABLE_router={stackRules}
  >
    <Stack.Screen name="TokenGroups" component={TokenGroups} />
    <Stack.Screen name="TokenGroupsDetail" component={TokenGroupsDetail} />
  </Stack.Navigator>
);
