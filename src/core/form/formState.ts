import { createRef, type ComponentRef, type RefObject } from 'react';
import type { TextInput } from 'react-native';
import { i18n } from '@/i18n/i18n';

export type FormInput = ComponentRef<typeof TextInput>;
export type ValidationTime = 'change_value' | 'submit';

/** The declaration of one field. */
export interface FormControlConfig<Field extends string = string> {
  /** The label. */
  name: string;
  /** The first value. */
  value: string;
  require?: boolean;
  /** Gives the error texts. `data` holds the values from before the change. */
  validateFunc?: (value: string, data: Record<Field, string>) => string[];
  /** Rewrites a changed value before it is checked and stored. */
  transformFunc?: (value: string, data: Record<Field, string>) => string;
  /** On change only, unless said otherwise. */
  validateOn?: ValidationTime[];
}

export interface FormState<Field extends string = string> {
  config: Record<Field, FormControlConfig<Field>>;
  /** The place of the current field. */
  index: number;
  requireItems: Record<Field, boolean>;
  /** A field has an entry once it was checked; the entries stay in that order. */
  isValidated: Partial<Record<Field, boolean>>;
  /** Give each input its own: `ref={formState.refs.password}`. */
  refs: Record<Field, RefObject<FormInput | null>>;
  labels: Record<Field, string>;
  data: Record<Field, string>;
  errors: Record<Field, string[]>;
  validateFieldsOn: Record<Field, ValidationTime[]>;
  onSubmitForm?: (state: FormState<Field>) => void;
}

export type FormAction<Field extends string = string> =
  | { type: 'change_value'; field: Field; value?: string }
  | { type: 'update_errors'; field: Field; errors?: string[] }
  | { type: 'submit'; field: Field; value?: string }
  | { type: 'focus' | 'blur'; field: Field };

/** What follows from an action outside of the state. */
export type FormEffect<Field extends string = string> = { type: 'focus' | 'blur'; field: Field } | { type: 'complete' };

export const fieldsOf = <Field extends string>(config: Record<Field, unknown>) => Object.keys(config) as Field[];

export function createFormState<Field extends string>(
  config: FormState<Field>['config'],
  onSubmitForm?: FormState<Field>['onSubmitForm'],
): FormState<Field> {
  const perField = <T>(valueOf: (declared: FormControlConfig<Field>) => T) =>
    Object.fromEntries(fieldsOf(config).map((field) => [field, valueOf(config[field])])) as Record<Field, T>;
  return {
    config,
    index: 0,
    requireItems: perField(({ require }) => Boolean(require)),
    isValidated: {},
    refs: perField(() => createRef<FormInput>()),
    labels: perField(({ name }) => name),
    data: perField(({ value }) => value),
    errors: perField(() => []),
    validateFieldsOn: perField(({ validateOn }) => validateOn ?? ['change_value']),
    onSubmitForm,
  };
}

function marked<Field extends string>(state: FormState<Field>, field: Field, errors: string[], isValid: boolean) {
  return {
    ...state,
    errors: { ...state.errors, [field]: errors },
    isValidated: { ...state.isValidated, [field]: isValid },
  };
}

function validated<Field extends string>(state: FormState<Field>, field: Field, value: string): FormState<Field> {
  if (value) {
    const errors = state.config[field].validateFunc?.(value, state.data) ?? [];
    return marked(state, field, errors, errors.length === 0);
  }
  return state.requireItems[field]
    ? marked(state, field, [i18n.warningMessage.requireMessage], false)
    : marked(state, field, state.errors[field], true);
}

function changed<Field extends string>(state: FormState<Field>, field: Field, typed: string): FormState<Field> {
  const value = state.config[field].transformFunc?.(typed, state.data) ?? typed;
  const checked = state.validateFieldsOn[field].includes('change_value')
    ? validated(state, field, value)
    : marked(state, field, state.errors[field], false);
  return { ...checked, data: { ...state.data, [field]: value } };
}

function submitted<Field extends string>(state: FormState<Field>, field: Field, value?: string): FormState<Field> {
  const data = value === undefined ? state.data : { ...state.data, [field]: value };
  const stored = { ...state, data, index: fieldsOf(state.config).indexOf(field) + 1 };
  return state.validateFieldsOn[field].includes('submit') ? validated(stored, field, data[field]) : stored;
}

/** The next field, the first invalid one after the last field, or the end of the form. */
function afterSubmit<Field extends string>(state: FormState<Field>): FormEffect<Field> {
  const next = fieldsOf(state.config)[state.index];
  if (next) return { type: 'focus', field: next };
  const marks = state.isValidated as Record<Field, boolean>;
  const invalid = fieldsOf(marks).find((field) => !marks[field]);
  return invalid ? { type: 'focus', field: invalid } : { type: 'complete' };
}

export function applyFormAction<Field extends string>(
  state: FormState<Field>,
  action: FormAction<Field>,
): { state: FormState<Field>; effect?: FormEffect<Field> } {
  switch (action.type) {
    case 'change_value':
      return { state: action.value === undefined ? state : changed(state, action.field, action.value) };
    case 'update_errors': {
      const errors = action.errors ?? [];
      return { state: marked(state, action.field, errors, errors.length === 0) };
    }
    case 'submit': {
      const next = submitted(state, action.field, action.value);
      return { state: next, effect: afterSubmit(next) };
    }
    case 'focus':
    case 'blur': {
      const index = fieldsOf(state.config).indexOf(action.field);
      return { state: { ...state, index }, effect: { type: action.type, field: action.field } };
    }
    default:
      throw new Error('Invalid form action');
  }
}
