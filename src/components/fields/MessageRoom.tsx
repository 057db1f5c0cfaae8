import { View } from 'react-native';
import { FieldErrors } from './FieldErrors';

/** Keeps room for a field's message while there is none, so that nothing around it moves. */
export const MessageRoom = ({ messages }: { messages: string[] }) => (
  <View aria-hidden style={{ opacity: 0 }}>
    {messages.length === 0 && <FieldErrors messages={[' ']} />}
  </View>
);
