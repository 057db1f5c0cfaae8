import { isRecord } from './isRecord';

/** Checks a value from outside before it is trusted. */
export type Form = (value: unknown) => boolean;

export const text: Form = (value) => typeof value === 'string';
export const number: Form = (value) => typeof value === 'number';
export const either =
  (...forms: Form[]): Form =>
  (value) =>
    forms.some((form) => form(value));
export const absentOr = (form: Form): Form => either((value) => value === undefined || value === null, form);
export const listOf =
  (form: Form): Form =>
  (value) =>
    Array.isArray(value) && value.every(form);
export const record =
  (fields: Record<string, Form>): Form =>
  (value) =>
    isRecord(value) && Object.entries(fields).every(([name, form]) => form(value[name]));
