import { View } from 'react-native';
import { FieldErrors } from './FieldErrors';

/** The room of a field's message while there is none: what stands beside it, or above, stays where it is. */
export const MessageRoom = ({ messages }: { messages: string[] }) => (
  <View aria-hidden style={{ opacity: 0 }}>
    {messages.length === 0 && <FieldErrors messages={[' ']} />}
  </View>
);
