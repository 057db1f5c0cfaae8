/*
 * Draws a quarter circle as SVG and leaves the motion to the wrapper around it.
 */
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { Turning } from '@/platform/turning';

export interface ActivityIndicatorProps {
  size?: number;
  indicatorColor?: string;
}

/** An arc that turns once a second. */
export function ActivityIndicator({ size = 16, indicatorColor = '#fff' }: ActivityIndicatorProps) {
  // The arc runs from the top to the right with radius 476 about the centre 512. Half the stroke,
  // 36, brings it exactly to the edge of the box, so nothing is cut off.
  return (
    <View style={styles.container}>
      <Turning style={{ width: size, height: size }}>
        <Svg width={size} height={size} viewBox="0 0 1024 1024">
          <Path
            d="M512 36A476 476 0 0 1 988 512"
            stroke={indicatorColor}
            strokeWidth={72}
            strokeLinecap="round"
            fill="none"
          />
        </Svg>
      </Turning>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { alignItems: 'center', justifyContent: 'center' },
});
