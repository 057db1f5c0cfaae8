/*
 * Shows the messages between two addresses and sends new ones. One effect fetches the history and
 * subscribes to what comes in; both feed `messages`, which the list draws in reverse. Sending only
 * hands the text to the service, and the message takes the way of all others back to the screen.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { PaperPlaneTiltIcon } from 'phosphor-react-native';
import { useEffect, useRef, useState } from 'react';
import { FlatList, StyleSheet, TextInput, View, type FlatListInstance } from 'react-native';
import { ALLOW_FONT_SCALING } from '@/base/constants';
import { toShort } from '@/base/toShort';
import { ActivityIndicator, Button, Icon } from '@/components/design-system-ui';
import { ContainerWithSubHeader } from '@/components/screen-frame/ContainerWithSubHeader';
import type { ChatStackParamList } from '@/core/navigation/routes';
import { i18n } from '@/i18n/i18n';
import { FontMedium } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { type ChatMessage, fetchHistory, onChatMessage, sendChatMessage } from './chatService';
import { Message } from './Message';

/** One conversation. The user's own messages show once the service has them. */
export function Chat({ route, navigation }: NativeStackScreenProps<ChatStackParamList, 'Chat'>) {
  // The two sides of the conversation, not of a single message: `sender` is the user's own address
  // even where the other side wrote.
  const { sender, receiver } = route.params;
  const theme = useQuilletTheme().qlThemes;
  const list = useRef<FlatListInstance>(null);
  // The newest is last. Keys count from the oldest message: of 3 messages the newest has index 0
  // and key 3, and when a fourth arrives it has index 1 and still key 3. So the rows already drawn
  // keep their identity.
  const [messages, setMessages] = useState<ChatMessage[]>([]);
  const [isLoading, setIsLoading] = useState(true);
  const [input, setInput] = useState('');

  useEffect(() => {
    // Turned off by the cleanup, so that a history arriving after the screen has closed, or for
    // the previous pair of addresses, is ignored.
    let isOpen = true;
    // A failed fetch calls this without a history: the messages stay as they are, and loading ends
    // all the same, or the header would remain disabled.
    const finish = (history?: ChatMessage[]) => {
      if (!isOpen) return;
      if (history) setMessages(history);
      setIsLoading(false);
    };
    fetchHistory(sender, receiver).then(finish, () => finish());
    const stop = onChatMessage(sender, (message) => {
      // Both parties have to be among the two of this screen, in either direction. A message from
      // `sender` to a third address is left out.
      const isOurs = [message.sender, message.receiver].every((party) => party === sender || party === receiver);
      // Appends to the current messages through the updater. The listener outlives many renders,
      // and the `messages` it could see directly would be those of the render that subscribed it.
      if (isOurs) setMessages((shown) => [...shown, message]);
    });
    return () => {
      isOpen = false;
      stop();
    };
  }, [sender, receiver]);

  useEffect(() => {
    // In an inverted list, offset 0 is the bottom, where the newest message is.
    if (messages.length > 0) list.current?.scrollToOffset({ offset: 0, animated: true });
  }, [messages.length]);

  const send = () => {
    // Without text there is nothing to send, and the button does nothing.
    if (!input) return;
    sendChatMessage(sender, receiver, input);
    setInput('');
  };
  return (
    <ContainerWithSubHeader
      title={toShort(receiver)}
      titleTextAlign="left"
      disabled={isLoading}
      onPressBack={() => navigation.popTo('ChatList')}
    >
      {isLoading && <ActivityIndicator size={24} />}
      <FlatList
        ref={list}
        // From the bottom up: the newest messages are there at once, however long the conversation is.
        inverted
        data={messages.toReversed()}
        keyExtractor={(_, index) => String(messages.length - index)}
        renderItem={({ item }) => <Message text={item.chat} user={item.sender === sender} />}
        contentContainerStyle={styles.messages}
      />
      <View style={styles.footer}>
        <TextInput
          value={input}
          onChangeText={setInput}
          placeholder="Chat here"
          placeholderTextColor={theme.colorTextTertiary}
          allowFontScaling={ALLOW_FONT_SCALING}
          multiline
          style={[
            styles.input,
            {
              color: theme.colorTextLight1,
              backgroundColor: theme.colorBgSecondary,
              borderRadius: theme.borderRadiusLG,
            },
          ]}
        />
        <Button
          type="ghost"
          accessibilityLabel={i18n.buttonTitles.send}
          icon={<Icon phosphorIcon={PaperPlaneTiltIcon} size="lg" weight="fill" iconColor={theme.colorPrimary} />}
          onPress={send}
          style={styles.send}
        />
      </View>
    </ContainerWithSubHeader>
  );
}

/**
 * Input and button share the footer's width at about 4 to 1. The input grows with its lines from
 * 48 to 120 points, then scrolls.
 */
const styles = StyleSheet.create({
  messages: { paddingHorizontal: 16, paddingVertical: 8, gap: 8 },
  footer: { flexDirection: 'row', alignItems: 'flex-end', paddingHorizontal: 16, paddingVertical: 8 },
  input: { ...FontMedium, flex: 4, fontSize: 14, minHeight: 48, maxHeight: 120, padding: 12 },
  send: { flex: 1 },
});
