import { fireEvent, render, screen } from '@testing-library/react-native';
import { Input } from './Input';

test.each([
  ['usual', {}, true],
  ['read-only', { readonly: true }, false],
  ['disabled', { disabled: true }, false],
])('a %s field', async (_, props, isEditable) => {
  const onChangeText = jest.fn();
  await render(<Input placeholder="Name" onChangeText={onChangeText} {...props} />);
  await fireEvent.changeText(screen.getByPlaceholderText('Name'), 'A');
  expect(onChangeText).toHaveBeenCalledTimes(isEditable ? 1 : 0);
});
