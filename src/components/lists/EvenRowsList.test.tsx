import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { LazyFlatList } from './LazyFlatList';

/** High enough that the first page reaches far below the screen. */
const ROW_HEIGHT = 200;
const numbers = Array.from({ length: 45 }, (_, index) => index + 1);
const getItemLayout = (_: unknown, index: number) => ({ length: ROW_HEIGHT, offset: ROW_HEIGHT * index, index });
const search = (items: number[], text: string) => items.filter((item) => String(item).startsWith(text));

const List = ({ searchString = '' }) => (
  <LazyFlatList
    items={numbers}
    searchString={searchString}
    searchFunction={search}
    renderItem={({ item }) => <Text testID="row">{item}</Text>}
    renderListEmptyComponent={() => null}
    getItemLayout={getItemLayout}
    reusesRows
  />
);
const rows = () => screen.getAllByTestId('row').map(({ props }) => Number(props.children));
const scrollTo = (y: number) => {
  const [scroller] = screen.container.queryAll(({ type }) => type === 'RCTScrollView');
  return fireEvent.scroll(scroller!, { nativeEvent: { contentOffset: { x: 0, y } } });
};
const wait = (time: number) => act(async () => jest.advanceTimersByTime(time));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('the next page comes near the end, rows far away are not drawn, and a search of a scrolled list shows its finds', async () => {
  await render(<List />);
  await wait(300);
  expect(rows()).toEqual(numbers.slice(0, 20));
  for (const page of [1, 2]) {
    await scrollTo(page * 18 * ROW_HEIGHT);
    await wait(300);
  }
  expect(rows()).toContain(45);
  expect(rows()).not.toContain(1);
  await screen.rerender(<List searchString="4" />);
  expect(rows()).toEqual([4, 40, 41, 42, 43, 44, 45]);
});
