import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text, TextInput } from 'react-native';
import type { FormState } from './formState';
import { useFormControl } from './useFormControl';

type Field = 'name' | 'note';

const onSubmitForm = jest.fn<void, [FormState<Field>]>();

function Form() {
  const form = useFormControl<Field>(
    { name: { name: 'Name', value: '', require: true }, note: { name: 'Note', value: '' } },
    { onSubmitForm },
  );
  const { data, errors, labels, refs } = form.formState;
  return (['name', 'note'] as const).map((field) => (
    <Text key={field}>
      <TextInput
        ref={refs[field]}
        aria-label={labels[field]}
        value={data[field]}
        onChangeText={form.onChangeValue(field)}
        onSubmitEditing={form.onSubmitField(field)}
      />
      {errors[field]}
    </Text>
  ));
}

test('a form shows its errors and is handed over once it is valid', async () => {
  await render(<Form />);
  const name = screen.getByLabelText('Name');
  const note = screen.getByLabelText('Note');

  await fireEvent.changeText(name, '');
  await fireEvent(note, 'submitEditing');
  expect(screen.getByText('This field is required')).toBeTruthy();
  expect(onSubmitForm).not.toHaveBeenCalled();

  await fireEvent.changeText(name, 'Ada');
  await fireEvent(note, 'submitEditing');
  expect(onSubmitForm.mock.lastCall?.[0].data).toEqual({ name: 'Ada', note: '' });
});
