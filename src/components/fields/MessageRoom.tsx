import { View } from 'react-native';
import { FieldErrors } from './FieldErrors';

/** Ends a form that stands at the bottom of a screen: its fields stay where they are when the first message comes. */
export const MessageRoom = ({ messages }: { messages: string[] }) => (
  <View aria-hidden style={{ opacity: 0 }}>
    {messages.length === 0 && <FieldErrors messages={[' ']} />}
  </View>
);
