import { StyleSheet, View } from 'react-native';
import type { PictureProps } from './types';

/**
 * The browser's own picture element, which also sees to caching. A list of tokens has dozens of them, and the phone's
 * component takes ten times as long to draw one here.
 */
export function Picture({ source, contentFit = 'cover', accessibilityLabel, onLoadEnd, onError, style }: PictureProps) {
  const address = typeof source === 'object' ? source.uri : source;
  return (
    <View accessibilityLabel={accessibilityLabel} style={[styles.frame, style]}>
      {!!address && (
        <img
          alt=""
          src={String(address)}
          draggable={false}
          onLoad={onLoadEnd}
          onError={() => {
            onError?.();
            onLoadEnd?.();
          }}
          style={fittings[contentFit]}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
const fittings = {
  cover: { width: '100%', height: '100%', objectFit: 'cover' },
  contain: { width: '100%', height: '100%', objectFit: 'contain' },
} as const;
