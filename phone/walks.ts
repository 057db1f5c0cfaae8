import type { Phone } from './Phone.ts';

export async function signIn(phone: Phone): Promise<void> {
  await phone.see('Login');
  await phone.type('ann@example.org', 'Secret-1234');
  await phone.press('Login');
  await phone.see('Create a password');
}

/** After the sign-in: a master password, the first account, and Home. */
export async function walkToTokens(phone: Phone): Promise<void> {
  await phone.see('Create a password');
  await phone.type('Master-pass-1', 'Master-pass-1');
  await phone.press('Continue');
  await phone.press('Create a new account');
  await phone.see('Manage tokens');
}
