import { useState, useSyncExternalStore } from 'react';
import { dismissKeyboard } from '@/platform/keyboard';
import {
  applyFormAction,
  createFormState,
  fieldsOf,
  type FormAction,
  type FormEffect,
  type FormState,
} from './formState';

/** Lives outside of React's state, so that two actions of one touch both see the newest values. */
function createForm<Field extends string>(first: FormState<Field>) {
  let state = first;
  const listeners = new Set<() => void>();

  function run(effect: FormEffect<Field>): void {
    if (effect.type === 'complete') {
      dismissKeyboard();
      state.onSubmitForm?.(state);
    } else {
      state.refs[effect.field].current?.[effect.type]();
    }
  }

  return {
    getState: () => state,
    subscribe: (listener: () => void) => {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
    dispatch: (action: FormAction<Field>) => {
      const result = applyFormAction(state, action);
      state = result.state;
      listeners.forEach((listener) => listener());
      if (result.effect) run(result.effect);
    },
  };
}

/**
 * Keeps the values and errors of a form, moves the focus from field to field, and calls `onSubmitForm` when the last
 * field is submitted and no checked field is invalid. Configuration and handler are those of the first call.
 */
export function useFormControl<Field extends string>(
  config: FormState<Field>['config'],
  { onSubmitForm }: Pick<FormState<Field>, 'onSubmitForm'> = {},
) {
  const [form] = useState(() => createForm(createFormState(config, onSubmitForm)));
  const formState = useSyncExternalStore(form.subscribe, form.getState, form.getState);

  const moveTo = (type: 'focus' | 'blur') => (fieldOrPosition: Field | number) => () => {
    const field = typeof fieldOrPosition === 'number' ? fieldsOf(formState.config)[fieldOrPosition] : fieldOrPosition;
    if (field !== undefined) form.dispatch({ type, field });
  };

  return {
    formState,
    onChangeValue: (field: Field) => (value?: string) => form.dispatch({ type: 'change_value', field, value }),
    onUpdateErrors: (field: Field) => (errors?: string[]) => form.dispatch({ type: 'update_errors', field, errors }),
    onSubmitField: (field: Field, value?: string) => () => form.dispatch({ type: 'submit', field, value }),
    focus: moveTo('focus'),
    blur: moveTo('blur'),
  };
}
