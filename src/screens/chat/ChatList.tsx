/*
 * Lists the conversations of the current account with the last text of each. It fetches them when
 * the screen gains focus and again when somebody else writes. A press on a row opens that
 * conversation, and the icon in the header leads to the form for a new one. The outer component
 * only finds the address and uses it as the key of the inner one, which holds all state.
 */
import { useIsFocused } from '@react-navigation/native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { ChatCircleDotsIcon, UserPlusIcon } from 'phosphor-react-native';
import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { answerNewest } from '@/base/answerNewest';
import { toShort } from '@/base/toShort';
import { ActivityIndicator, Icon, Typography } from '@/components/design-system-ui';
import { Divider } from '@/components/divider/Divider';
import { ContainerWithSubHeader } from '@/components/screen-frame/ContainerWithSubHeader';
import type { ChatStackParamList } from '@/core/navigation/routes';
import { i18n } from '@/i18n/i18n';
import { FontBold } from '@/theme/sharedStyles';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { type ChatConversation, fetchConversations, onChatMessage } from './chatService';
import { decrypt } from './cipher';
import { useChatAddress } from './useChatAddress';

type ChatListProps = NativeStackScreenProps<ChatStackParamList, 'ChatList'>;

export function ChatList(props: ChatListProps) {
  const address = useChatAddress();
  // Another account begins with an empty list.
  return <Conversations key={address} {...props} address={address} />;
}

/** With whom the current account chats. */
function Conversations({ navigation, address }: ChatListProps & { address: string }) {
  const isFocused = useIsFocused();
  // Made once and kept in state, so that all fetches of this list go through the same wrapper. One
  // made on each render would know nothing of the calls before it.
  const [fetchNewest] = useState(() => answerNewest(fetchConversations));
  const [conversations, setConversations] = useState<ChatConversation[]>([]);
  const [isLoading, setIsLoading] = useState(false);

  const [wasFocused, setWasFocused] = useState(false);
  // Compared while rendering and not in an effect, so the spinner is there in the first picture
  // after focus returns. Storing the new value ends the repeated render.
  if (wasFocused !== isFocused) {
    setWasFocused(isFocused);
    // Without an address nothing is fetched, so nothing would ever switch the spinner off again.
    setIsLoading(isFocused && address !== '');
  }

  // A failed fetch calls this without an answer, and the conversations known so far stay.
  const finish = (answer?: ChatConversation[]) => {
    if (answer) setConversations(answer);
    setIsLoading(false);
  };
  // An effect event, so the two effects below can call it without naming it as a dependency and
  // without running again on each render.
  const load = useEffectEvent(() => {
    fetchNewest(address).then(finish, () => finish());
  });
  // This also brings in what the user has just written in `Chat`, because the listener below skips
  // the user's own messages.
  useEffect(() => {
    if (isFocused && address) load();
  }, [isFocused, address]);
  // Does not depend on focus: the list is kept up to date while another screen of the stack lies
  // above it.
  useEffect(() => {
    if (!address) return undefined;
    return onChatMessage(address, (_, writer) => {
      if (writer === address) return;
      // This fetch goes on behind the list, without a spinner in its place.
      setIsLoading(false);
      load();
    });
  }, [address]);

  return (
    <ContainerWithSubHeader
      title="Chat List"
      disabled={isLoading}
      onPressBack={() => navigation.goBack()}
      rightIcon={UserPlusIcon}
      rightIconLabel={i18n.buttonTitles.startChat}
      onPressRightIcon={() => navigation.navigate('GetAddress')}
    >
      <ScrollView contentContainerStyle={styles.list}>
        {isLoading && <ActivityIndicator size={24} />}
        {!isLoading && conversations.length === 0 && <Typography.Text style={styles.empty}>No chats</Typography.Text>}
        {!isLoading &&
          conversations.map(({ receiver, chats }) => (
            <ConversationRow
              key={receiver}
              receiver={receiver}
              lastText={chats.at(-1)?.chat ?? ''}
              onPress={() => navigation.navigate('Chat', { sender: address, receiver })}
            />
          ))}
      </ScrollView>
    </ContainerWithSubHeader>
  );
}

interface ConversationRowProps {
  /**
   * The other party's address. It is also the key of the row, so it may occur only once in the
   * list.
   */
  receiver: string;
  /** Encrypted. */
  lastText: string;
  onPress: () => void;
}

/**
 * The last entry of `chats` is taken for the newest. The text is decrypted here, when the row is
 * drawn, and shortened only afterwards, since a cipher text with a part cut out could not be read.
 */
function ConversationRow({ receiver, lastText, onPress }: ConversationRowProps) {
  const { colorTextLight1, colorTextLight4, colorBgBorder } = useQuilletTheme().qlThemes;
  return (
    <TouchableOpacity accessibilityRole="button" onPress={onPress}>
      <View style={styles.row}>
        <Icon phosphorIcon={ChatCircleDotsIcon} size="lg" />
        <View style={styles.texts}>
          <Typography.Text ellipsis style={[FontBold, { color: colorTextLight1 }]}>
            {toShort(receiver)}
          </Typography.Text>
          <Typography.Text ellipsis style={{ color: colorTextLight4 }}>
            {toShort(decrypt(lastText), 13, 13)}
          </Typography.Text>
        </View>
      </View>
      <Divider color={colorBgBorder} />
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  list: { flexGrow: 1, paddingHorizontal: 16, paddingTop: 16 },
  empty: { textAlign: 'center', color: 'white' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12 },
  texts: { flex: 1 },
});
