import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { overlayColor } from './ScannerStyles';
import { useOverlay } from './useOverlay';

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
  const { rectDimensions } = useOverlay();
  const radius = rectDimensions * 0.0625;
  const fill = rectDimensions * 0.09375;
  const bracket = rectDimensions * 0.125;
  return (
    <View style={{ width: rectDimensions, height: rectDimensions }}>
      {corners.map(({ name, place, scaleX, scaleY }) => (
        <View key={name} style={[styles.corner, place, { transform: [{ scaleX }, { scaleY }] }]}>
          <Svg width={fill} height={fill} viewBox={`0 0 ${fill} ${fill}`}>
            <Path d={`M0 0 L0 ${fill} L${fill} ${fill} Q0 ${fill} 0 0 Z`} fill={overlayColor} strokeWidth={1} />
          </Svg>
        </View>
      ))}
      {corners.map(({ name, place, scaleX, scaleY }) => (
        <View
          key={name}
          style={[
            styles.corner,
            styles.bracket,
            place,
            { width: bracket, height: bracket, borderBottomLeftRadius: radius, transform: [{ scaleX }, { scaleY }] },
          ]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  corner: { position: 'absolute' },
  bracket: { borderColor: '#004BFF', borderLeftWidth: BRACKET_WIDTH, borderBottomWidth: BRACKET_WIDTH },
});
