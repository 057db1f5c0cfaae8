/*
 * Renders the real chooser with two chains and checks what its owner hears: a choice, a cancel and
 * the automatic pick of a default. The sheet is opened by a press on the field or through the
 * handle, and the search box tells whether it is open. The last test renders the same chooser
 * again with other lists, so the order of its steps matters.
 */
import { configureStore } from '@reduxjs/toolkit';
import { act, render, screen, userEvent } from '@testing-library/react-native';
import { createRef } from 'react';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { PhoneScreen } from '@/components/testing/PhoneScreen';
import type { ChooserHandle, ChooserProps } from './Chooser';
import { FullSizeSelectModal } from './FullSizeSelectModal';

interface Chain {
  slug: string;
  name: string;
}

const polkadot = { slug: 'polkadot', name: 'Polkadot' };
const kusama = { slug: 'kusama', name: 'Kusama' };
const logoMaps = { chainLogoMap: {}, assetLogoMap: {} };
const store = configureStore({ reducer: () => ({ logoMaps, chainStore: { chainInfoMap: {} } }) });

/**
 * The given props come last, so a test can replace the items and the field, or add a `ref`.
 */
const Chooser = (props: Partial<ChooserProps<Chain>>) => (
  <Provider store={store}>
    <PhoneScreen>
      <FullSizeSelectModal
        items={[polkadot, kusama]}
        selectModalItemType="chain"
        selectedValueMap={{}}
        renderSelected={() => <Text>field</Text>}
        {...props}
      />
    </PhoneScreen>
  </Provider>
);
const isOpen = () => screen.queryByPlaceholderText('Search') !== null;

test.each([true, false])('a choice is reported; the sheet closes itself: %s', async (closeModalAfterSelect) => {
  const onSelectItem = jest.fn();
  const onCloseModal = jest.fn();
  await render(<Chooser {...{ onSelectItem, onCloseModal, closeModalAfterSelect }} />);
  await userEvent.press(screen.getByText('field'));
  await userEvent.press(await screen.findByText('Kusama'));
  // Comparing the whole list of calls also proves that there was one call, with the item as its
  // sole argument.
  expect(onSelectItem.mock.calls).toEqual([[kusama]]);
  expect(isOpen()).toBe(!closeModalAfterSelect);
  expect(onCloseModal).not.toHaveBeenCalled();
});

test('only a cancel is reported as one', async () => {
  const onCloseModal = jest.fn();
  const handle = createRef<ChooserHandle>();
  await render(<Chooser ref={handle} onCloseModal={onCloseModal} />);
  // Both ways close the sheet, but `closeModal` does it silently while `onCloseModal` counts as a
  // cancel. Two rounds therefore end with one report.
  for (const close of ['closeModal', 'onCloseModal'] as const) {
    await act(async () => handle.current?.onOpenModal());
    expect(isOpen()).toBe(true);
    await act(async () => handle.current?.[close]());
    expect(isOpen()).toBe(false);
  }
  expect(onCloseModal).toHaveBeenCalledTimes(1);
});

test('the default is picked at the start and when the first item becomes another, not when lists are rebuilt', async () => {
  const onSelectItem = jest.fn();
  // `splice(0)` takes the recorded calls out of the mock, so each check sees just the picks since
  // the one before.
  const picked = () => onSelectItem.mock.calls.splice(0).flat();
  const show = (items: Chain[], defaultValue?: string) => (
    <Chooser acceptDefaultValue {...{ items, defaultValue }} onSelectItem={(item) => onSelectItem(item)} />
  );
  // An empty list has no first item, so nothing is picked yet, even with a default set.
  await render(show([], 'kusama'));
  expect(picked()).toEqual([]);
  await screen.rerender(show([polkadot, kusama], 'kusama'));
  expect(picked()).toEqual([kusama]);
  // A copy of the same first chain keeps the key "polkadot", and the default is unchanged: no new
  // pick, although Kusama has left the list.
  await screen.rerender(show([{ ...polkadot }], 'kusama'));
  expect(picked()).toEqual([]);
  // No chain has the slug "gone", so the changed default falls back to the first item.
  await screen.rerender(show([polkadot], 'gone'));
  expect(picked()).toEqual([polkadot]);
});
