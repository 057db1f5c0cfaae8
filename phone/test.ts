import { test as base } from '@playwright/test';
import { Phone } from './Phone.ts';

/** Each test has a phone of its own, on which the app has just been started for the first time. */
export const test = base.extend<{ phone: Phone }>({
  phone: async ({ browser }, use) => {
    const phone = new Phone(browser);
    await use(phone);
    await phone.close();
    base.expect(phone.errors, 'errors that the app has reported').toEqual([]);
  },
});
