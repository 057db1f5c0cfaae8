import type { FormState } from './formState';

/** What an input shows of its field: `<PasswordField {...bindInput(formState, 'password')} />`. */
export const bindInput = <Field extends string>({ refs, labels, data, errors }: FormState<Field>, field: Field) => ({
  ref: refs[field],
  label: labels[field],
  value: data[field],
  errorMessages: errors[field],
});
