import { useEffect } from 'react';
import Animated, { useAnimatedStyle, useSharedValue, withRepeat, withTiming } from 'react-native-reanimated';
import { Image } from '@/components/design-system-ui';
import { orvaLogoTrans } from '@/components/design-system-ui/qr-code/orvaLogoTrans';

/** In ms, for one way. */
const DURATION = 500;
const size = { width: 80, height: 80 };

export function PulsingLogo() {
  const scale = useSharedValue(1);
  const style = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));
  useEffect(() => {
    scale.set(withRepeat(withTiming(1.1, { duration: DURATION }), -1, true));
  }, [scale]);
  return (
    <Animated.View style={style}>
      <Image src={orvaLogoTrans} resizeMode="contain" style={size} />
    </Animated.View>
  );
}
