import { Fragment, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { portalStore } from './portalStore';

/** Fills its parent with what the portals of that name hold. Where nothing is drawn, touches go through. */
export function PortalHost({ name }: { name: string }) {
  const portals = useSyncExternalStore(portalStore.subscribe, () => portalStore.getPortals(name));
  return (
    <View style={styles.host}>
      {Array.from(portals, ([id, node]) => (
        <Fragment key={id}>{node}</Fragment>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  host: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none', overflow: 'hidden' },
});
