import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';

/** One state of a component, with a caption that says which. */
export function Case({ name, children }: { name: string; children: ReactNode }) {
  return (
    <View style={styles.case}>
      <Text style={styles.name}>{name}</Text>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  case: { gap: 8 },
  name: { color: '#8a8a8a', fontSize: 11 },
});
