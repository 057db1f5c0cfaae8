import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useForm } from 'react-hook-form';
import { FormItem, type FormItemProps } from './FormItem';
import { InputText } from './InputText';

type Values = { name: string };

const validate = jest.fn<Promise<string | undefined>, [string]>();

function Form(props: Partial<FormItemProps<Values, 'name'>>) {
  const { control } = useForm<Values>({ defaultValues: { name: 'Ada' }, mode: 'onChange' });
  return (
    <FormItem
      {...props}
      name="name"
      control={control}
      rules={{ validate }}
      render={({ field }) => (
        <InputText
          ref={field.ref}
          placeholder="Name"
          value={field.value}
          // What a handler returns would be waited for.
          onChangeText={(text) => {
            field.onChange(text);
          }}
          onBlur={field.onBlur}
        />
      )}
    />
  );
}

const type = (text: string) => fireEvent.changeText(screen.getByPlaceholderText('Name'), text);

test('a value is checked, also by a rule that takes its time; an older answer does not count', async () => {
  const slow = Promise.withResolvers<string>();
  validate.mockImplementation(async (name) => (name === 'Bo' ? slow.promise : undefined));
  await render(<Form />);
  await type('Bo');
  await type('Bob');
  await act(async () => slow.resolve('Taken'));
  expect(screen.queryByText('Taken')).toBeNull();

  await type('Bo');
  expect(screen.getByText('Taken')).toBeOnTheScreen();
  await type('Bob');
  expect(screen.queryByText('Taken')).toBeNull();
});

test.each([
  ['without a text', '', true],
  ['that the owner shows', 'Taken', false],
])('an error %s is not drawn', async (_, error, showError) => {
  validate.mockResolvedValue(error);
  await render(<Form showError={showError} />);
  await type('Bo');
  expect(validate).toHaveBeenCalled();
  expect(screen.toJSON()).not.toHaveTextContent('Taken');
});
