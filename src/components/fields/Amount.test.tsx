/*
 * Checks `Amount` through its text box: what it reports for typed texts, for amounts forced from
 * outside and for a change of decimals. The mocks are shared by the tests and cleared before each
 * one. `onChangeValue` collects the reports in order, and `onSideEffectChange` tells changes that
 * nobody typed.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Amount } from './Amount';

const onChangeValue = jest.fn<void, [string]>();
const onSideEffectChange = jest.fn<void, []>();
const reports = { onChangeValue, onSideEffectChange };
const box = () => screen.getByPlaceholderText('Amount');

beforeEach(() => jest.clearAllMocks());

test('a text on its way to an amount counts as none, and can be typed on', async () => {
  await render(<Amount decimals={3} {...reports} />);
  for (const text of ['12', '12.', '12.5', '']) await fireEvent.changeText(box(), text);
  // With 3 decimals, 12 gives 12000 and 12.5 gives 12500; the trailing dot in between gives the
  // invalid mark.
  expect(onChangeValue.mock.calls.flat()).toEqual(['12000', '__NAN__', '12500', '']);
  expect(onSideEffectChange).not.toHaveBeenCalled();
});

test('each amount from outside is taken once, and null empties the field', async () => {
  // Kept in a variable because identity counts: the first rerender passes the same object and must
  // leave the typed 1 alone.
  const max = { value: '250' };
  await render(<Amount decimals={2} forceUpdateValue={max} {...reports} />);
  expect(box()).toHaveProp('value', '2.5');
  await fireEvent.changeText(box(), '1');
  await screen.rerender(<Amount decimals={2} forceUpdateValue={max} {...reports} />);
  expect(box()).toHaveProp('value', '1');
  await screen.rerender(<Amount decimals={2} forceUpdateValue={{ value: null }} {...reports} />);
  expect(box()).toHaveProp('value', '');
  // 250 comes from the forced amount and 100 from the typed 1; emptying by null adds no report.
  expect(onChangeValue.mock.calls.flat()).toEqual(['250', '100']);
  expect(onSideEffectChange).toHaveBeenCalledTimes(1);
});

test('for another token the typed amount is read again', async () => {
  await render(<Amount decimals={8} {...reports} />);
  await fireEvent.changeText(box(), '1.2345');
  await screen.rerender(<Amount decimals={2} {...reports} />);
  expect(box()).toHaveProp('value', '1.23');
  expect(onChangeValue).toHaveBeenLastCalledWith('123');
  expect(onSideEffectChange).toHaveBeenCalledTimes(1);
});
