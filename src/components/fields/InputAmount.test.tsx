import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { InputAmount, type InputAmountProps } from './InputAmount';

const onChangeValue = jest.fn<void, [string, boolean]>();
const onSetMax = jest.fn<void, [boolean]>();

/** Draws again, with new functions, on every report, as forms do. */
function Form(props: Partial<InputAmountProps>) {
  const [, setAmount] = useState<object>();
  const report = (value: string, isValid: boolean) => {
    onChangeValue(value, isValid);
    setAmount({ value });
  };
  return <InputAmount decimals={2} {...props} onChangeValue={report} onSetMax={(isMax) => onSetMax(isMax)} />;
}

const box = () => screen.getByPlaceholderText('Amount');
const type = (text: string) => fireEvent.changeText(box(), text);

beforeEach(() => jest.clearAllMocks());

test('a point can be typed on, and each text is reported once', async () => {
  await render(<Form />);
  for (const [text, ...report] of [
    ['12', '1200', true],
    ['12.', '', false],
    ['12.3', '1230', true],
    ['', '', true],
  ] as const) {
    await type(text);
    expect(box()).toHaveProp('value', text);
    expect(onChangeValue.mock.calls.splice(0)).toEqual([report]);
  }
});

test('a whole amount that is too long leaves the field as it was', async () => {
  await render(<Form />);
  await type('12');
  await type('12345678901');
  expect(box()).toHaveProp('value', '12');
  expect(onChangeValue.mock.calls).toEqual([['1200', true]]);
});

test('a form that is drawn again shows the amount that it was given', async () => {
  const { unmount } = await render(<Form />);
  await type('12');
  const [value] = onChangeValue.mock.lastCall ?? [];
  await unmount();
  await render(<Form value={value} />);
  expect(box()).toHaveProp('value', '12');
});

test('another token: a typed amount is read again, the first one is left alone', async () => {
  await render(<Form decimals={4} value="70000" />);
  await screen.rerender(<Form decimals={5} />);
  expect(onChangeValue).not.toHaveBeenCalled();

  await type('1.2345');
  await screen.rerender(<Form decimals={2} />);
  expect(box()).toHaveProp('value', '1.23');
  expect(onChangeValue.mock.calls).toEqual([
    ['123450', true],
    ['123', true],
  ]);
});

test('a typed amount waits for its token when that is missing', async () => {
  await render(<Form decimals={4} />);
  await type('1.2345');
  await screen.rerender(<Form decimals={undefined} />);
  await screen.rerender(<Form decimals={4} />);
  expect(box()).toHaveProp('value', '1.2345');
  expect(onChangeValue.mock.calls).toEqual([['12345', true]]);

  await screen.unmount();
  await render(<Form decimals={undefined} />);
  await type('1.5');
  await screen.rerender(<Form decimals={2} />);
  expect(box()).toHaveProp('value', '1.5');
  expect(onChangeValue).toHaveBeenLastCalledWith('150', true);
});

test('the button fills in the maximum as it was given', async () => {
  await render(<Form maxValue="250.9" />);
  await fireEvent.press(screen.getByText('Max'));
  expect(box()).toHaveProp('value', '2.5');
  expect(onChangeValue.mock.calls).toEqual([['250.9', true]]);
  await type('2');
  expect(onSetMax.mock.calls).toEqual([[true], [false]]);
});

test('a held amount follows the maximum, and only the maximum', async () => {
  await render(<Form forceUpdateMaxValue maxValue="250" />);
  await screen.rerender(<Form forceUpdateMaxValue maxValue="300" />);
  expect(box()).toHaveProp('value', '3');
  expect(onChangeValue.mock.calls).toEqual([
    ['250', true],
    ['300', true],
  ]);
});
