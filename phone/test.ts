import { test as base } from '@playwright/test';
import { Phone } from './Phone.ts';

interface Fixtures {
  phone: Phone;
  /** The scripts have been reloaded, as by an update: the old file server lives on. */
  hasOldServer: boolean;
}

/** Each test has a phone of its own, on which the app has just been started for the first time. */
export const test = base.extend<Fixtures>({
  hasOldServer: [false, { option: true }],
  phone: async ({ browser, hasOldServer }, use) => {
    const phone = new Phone(browser, hasOldServer);
    await use(phone);
    phone.close();
    base.expect(phone.errors, 'errors that the app has reported').toEqual([]);
  },
});
