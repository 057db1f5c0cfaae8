import { StyleSheet, View, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { overlayColor, rectDimensions } from './ScannerStyles';

const RADIUS = rectDimensions * 0.0625;
const FILL = rectDimensions * 0.09375;
const BRACKET = rectDimensions * 0.125;
const BRACKET_WIDTH = 2;

/** Where a corner lies, and which way it mirrors the drawing, which fits the bottom left one. */
const corners = [
  { name: 'top left', place: { top: 0, left: 0 }, scaleX: 1, scaleY: -1 },
  { name: 'top right', place: { top: 0, right: 0 }, scaleX: -1, scaleY: -1 },
  { name: 'bottom left', place: { bottom: 0, left: 0 }, scaleX: 1, scaleY: 1 },
  { name: 'bottom right', place: { bottom: 0, right: 0 }, scaleX: -1, scaleY: 1 },
] as const;

/** The rounded corners of the finder square: the surround reaches into them, and a bracket marks each. */
export function BarcodeFinder() {
  return (
    <View style={styles.square}>
      <View style={styles.frame}>
        {corners.map(({ name, place, scaleX, scaleY }) => (
          <View key={name} style={[styles.corner, place, { transform: [{ scaleX }, { scaleY }] }]}>
            <Svg width={FILL} height={FILL} viewBox={`0 0 ${FILL} ${FILL}`}>
              <Path d={`M0 0 L0 ${FILL} L${FILL} ${FILL} Q0 ${FILL} 0 0 Z`} fill={overlayColor} strokeWidth={1} />
            </Svg>
          </View>
        ))}
        {corners.map(({ name, place, scaleX, scaleY }) => (
          <View key={name} style={[styles.bracket, place, { transform: [{ scaleX }, { scaleY }] }]} />
        ))}
      </View>
    </View>
  );
}

const corner: ViewStyle = { position: 'absolute' };

const styles = StyleSheet.create({
  square: { width: rectDimensions, height: rectDimensions, backgroundColor: 'transparent' },
  frame: { width: '100%', height: '100%', borderRadius: RADIUS },
  corner: { ...corner, width: FILL, height: FILL },
  bracket: {
    ...corner,
    width: BRACKET,
    height: BRACKET,
    borderColor: '#004BFF',
    borderLeftWidth: BRACKET_WIDTH,
    borderBottomWidth: BRACKET_WIDTH,
    borderBottomLeftRadius: RADIUS,
  },
});
