import Animated from 'react-native-reanimated';

const defaultIndicatorSize = 4;
const activeIndicatorSize = 10;

/** The dot of a page; that of the shown page is a dash. */
export function PaginationItem({ isActive }: { isActive: boolean }) {
  return (
    <Animated.View
      style={{
        width: isActive ? activeIndicatorSize : defaultIndicatorSize,
        height: isActive ? defaultIndicatorSize / 2 : defaultIndicatorSize,
        borderRadius: 2,
        backgroundColor: isActive ? 'white' : 'grey',
        transitionProperty: ['width', 'height'],
        transitionDuration: 200,
      }}
    />
  );
}
