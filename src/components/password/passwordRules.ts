import { i18n } from '@/i18n/i18n';

const MIN_LENGTH = 6;

export const checkPasswordLength = (password: string | null | undefined): boolean =>
  !!password && password.length >= MIN_LENGTH;

/** What is wrong with a password: nothing but its length counts. */
export const validatePassword = (password: string): string[] =>
  checkPasswordLength(password) ? [] : [i18n.warningMessage.passwordTooShort];

export const validatePasswordMatched = (value: string, expected: string): string[] =>
  value === expected ? [] : [i18n.warningMessage.doNotMatchPasswordWarning];
