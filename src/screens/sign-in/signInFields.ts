/*
 * Sets the starting values and checks of the sign-in form; an empty list means that a field is
 * valid.
 */
import type { FormControlConfig } from '@/core/form/formState';

const EMAIL = /^[^\s@]+@[^\s@]+\.[^\s@]+$/;
/**
 * The error text spells out this number separately, so change both together.
 */
const MIN_PASSWORD_LENGTH = 6;

const checkEmail = (text: string): string[] => (EMAIL.test(text) ? [] : ['Please enter a valid email address']);

const checkPassword = (text: string): string[] =>
  text.length >= MIN_PASSWORD_LENGTH ? [] : ['Password must be at least 6 characters'];

export const signInFields: Record<'email' | 'password', FormControlConfig<'email' | 'password'>> = {
  email: { name: 'Email', value: '', require: true, validateFunc: checkEmail },
  password: { name: 'Password', value: '', require: true, validateFunc: checkPassword },
};
