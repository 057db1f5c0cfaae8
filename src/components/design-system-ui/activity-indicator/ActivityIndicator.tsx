import { StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { type CSSStyle } from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';

export interface ActivityIndicatorProps {
  size?: number;
  indicatorColor?: string;
}

/** An arc that turns once a second. The animation runs outside the script thread: busy scripts don't stop it. */
export function ActivityIndicator({ size = 16, indicatorColor = '#fff' }: ActivityIndicatorProps) {
  return (
    <View style={styles.container}>
      <Animated.View style={[turning, { width: size, height: size }]}>
        <Svg width={size} height={size} viewBox="0 0 1024 1024">
          <Path
            d="M512 36A476 476 0 0 1 988 512"
            stroke={indicatorColor}
            strokeWidth={72}
            strokeLinecap="round"
            fill="none"
          />
        </Svg>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { alignItems: 'center', justifyContent: 'center' },
});

const turning: CSSStyle<ViewStyle> = {
  animationName: {
    from: { transform: [{ rotate: '0deg' }] },
    to: { transform: [{ rotate: '360deg' }] },
  },
  animationDuration: '1s',
  animationTimingFunction: 'linear',
  // An indicator that was forgotten on the screen does not turn for ever.
  animationIterationCount: 200,
};
