import { act, renderHook } from '@testing-library/react-native';
import { useFilterModal } from './useFilterModal';

test('ticks count when they are applied, and can be dropped', async () => {
  const { result } = await renderHook(() => useFilterModal({ main: true, test: false }));
  const tick = (value: string, isChecked: boolean) =>
    act(async () => result.current.onChangeFilterOption(value, isChecked));
  expect(result.current.selectedFilters).toEqual(['main']);

  await tick('test', true);
  await tick('main', false);
  expect(result.current.selectedFilters).toEqual(['main']);
  await act(async () => result.current.onCloseFilterModal());
  expect(result.current.filterSelectionMap).toEqual({ main: true });

  await tick('main', false);
  await act(async () => result.current.onApplyFilter());
  expect(result.current.selectedFilters).toEqual([]);
});
