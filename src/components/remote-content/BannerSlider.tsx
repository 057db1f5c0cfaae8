import { useState, type ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { Carousel } from 'react-native-reanimated-carousel';
import { useSafeAreaFrame } from 'react-native-safe-area-context';
import { PaginationItem } from './PaginationItem';

/** In ms. The carousel counts the interval from the end of a move: a move begins every three seconds. */
const MOVE = 800;
const REST = 2200;

export interface BannerSliderProps {
  /** The pictures' addresses. */
  data: string[];
  renderItem: (index: number) => ReactElement;
}

/** Pages that move on by themselves, from the last to the first. */
export function BannerSlider({ data, renderItem }: BannerSliderProps) {
  const { width } = useSafeAreaFrame();
  const [page, setPage] = useState(0);
  return (
    // As wide as the window, so that a page comes in from its edge.
    <View style={[styles.slider, { width }]}>
      <Carousel
        data={data}
        renderItem={({ index }) => <View style={styles.page}>{renderItem(index)}</View>}
        loop
        autoplay
        autoplayInterval={REST}
        animation={{ type: 'timing', duration: MOVE }}
        onSnapToItem={setPage}
        // A finger that moves up or down scrolls the list.
        onConfigurePanGesture={(gesture) => {
          gesture.activeOffsetX([-10, 10]).failOffsetY([-10, 10]);
          gesture.config.touchAction = 'pan-y';
        }}
        style={[styles.pages, { width }]}
      />
      <View style={[styles.dots, { width: 10 * data.length }]}>
        {data.map((media, index) => (
          // oxlint-disable-next-line react/no-array-index-key -- two pages may show the same picture
          <PaginationItem key={`${index} ${media}`} isActive={index === page} />
        ))}
      </View>
    </View>
  );
}

const HEIGHT = 88;

const styles = StyleSheet.create({
  slider: { alignSelf: 'center', height: HEIGHT },
  pages: { height: HEIGHT },
  page: { width: '92%', alignSelf: 'center' },
  dots: {
    position: 'absolute',
    right: 24,
    bottom: 8,
    height: 4,
    flexDirection: 'row',
    justifyContent: 'space-evenly',
    alignItems: 'center',
    pointerEvents: 'none',
  },
});
