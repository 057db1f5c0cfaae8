/*
 * Gives the chat tab its own stack, which opens on the list because that screen is declared first.
 * The navigator's header is off, as each of the three screens draws one itself.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { ChatStackParamList } from '@/core/navigation/routes';
import { stackRules } from '@/core/navigation/stackRules';
import { Chat } from './Chat';
import { ChatList } from './ChatList';
import { GetAddress } from './GetAddress';

const Stack = createNativeStackNavigator<ChatStackParamList>();

/** The home tab "Chats". */
export const ChatScreen = () => (
  <Stack.Navigator screenOptions={{ headerShown: false, animation: 'none' }} UNSTABLE_router={stackRules}>
    <Stack.Screen name="ChatList" component={ChatList} />
    <Stack.Screen name="Chat" component={Chat} />
    <Stack.Screen name="GetAddress" component={GetAddress} />
  </Stack.Navigator>
);
