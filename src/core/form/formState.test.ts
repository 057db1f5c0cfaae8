import { applyFormAction, createFormState, type FormAction, type FormControlConfig } from './formState';

type Field = 'name' | 'password' | 'note';

const config: Record<Field, FormControlConfig<Field>> = {
  name: { name: 'Name', value: '', require: true, transformFunc: (value) => value.trim() },
  password: {
    name: 'Password',
    value: '',
    validateFunc: (value, data) => (value === data.name ? ['Not your name'] : []),
  },
  note: { name: 'Note', value: '', validateOn: ['submit'], validateFunc: (value) => (value === 'x' ? ['No'] : []) },
};

const change = (field: Field, value?: string): FormAction<Field> => ({ type: 'change_value', field, value });
const submit = (field: Field, value?: string): FormAction<Field> => ({ type: 'submit', field, value });

function run(...actions: FormAction<Field>[]) {
  let result: ReturnType<typeof applyFormAction<Field>> = { state: createFormState(config) };
  for (const action of actions) {
    result = applyFormAction(result.state, action);
  }
  const { data, errors, isValidated, index } = result.state;
  return { data, errors, isValidated, index, effect: result.effect };
}

const required = 'This field is required';

test.each<[string, FormAction<Field>[], object]>([
  [
    'a value is transformed and stored',
    [change('name', ' Ada ')],
    { data: { name: 'Ada' }, isValidated: { name: true } },
  ],
  [
    'a required field must not be empty',
    [change('name', ' ')],
    { errors: { name: [required] }, isValidated: { name: false } },
  ],
  [
    'the validator decides',
    [change('name', 'Ada'), change('password', 'Ada')],
    { errors: { password: ['Not your name'] } },
  ],
  [
    'an emptied field that may be empty is valid and keeps its errors',
    [change('name', 'Ada'), change('password', 'Ada'), change('password', '')],
    { errors: { password: ['Not your name'] }, isValidated: { password: true } },
  ],
  ['an absent value changes nothing', [change('name')], { data: { name: '' }, isValidated: {} }],
  ['a field checked on submit is invalid until then', [change('note', 'y')], { isValidated: { note: false } }],
  ['its submit makes it valid', [change('note', 'y'), submit('note')], { isValidated: { note: true } }],
  ['a submitted value is stored as it is', [submit('name', ' Ada ')], { data: { name: ' Ada ' } }],
  [
    'errors from outside count',
    [{ type: 'update_errors', field: 'name', errors: ['Taken'] }],
    { isValidated: { name: false } },
  ],
  [
    'and can be taken back',
    [{ type: 'update_errors', field: 'name' }],
    { isValidated: { name: true }, errors: { name: [] } },
  ],
])('%s', (_, actions, expected) => {
  expect(run(...actions)).toMatchObject(expected);
});

test.each<[string, FormAction<Field>[], object]>([
  ['the next field', [submit('name')], { index: 1, effect: { type: 'focus', field: 'password' } }],
  ['the end of an untouched form', [submit('note')], { index: 3, effect: { type: 'complete' } }],
  [
    'the field that was marked first',
    [change('note', 'x'), change('name', ''), submit('note')],
    { effect: { type: 'focus', field: 'note' } },
  ],
  [
    'a field by request',
    [{ type: 'blur', field: 'password' }],
    { index: 1, effect: { type: 'blur', field: 'password' } },
  ],
])('leads to %s', (_, actions, expected) => {
  expect(run(...actions)).toMatchObject(expected);
});

test('other actions fail', () => {
  // @ts-expect-error -- what a caller without types could send
  expect(() => run({ type: 'reset', field: 'name' })).toThrow('Invalid form action');
});
