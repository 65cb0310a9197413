/** The gallery of the user interface's components. Importing this also closes its pages after the tests. */
import { afterAll, afterEach, expect, inject } from 'vitest';
import { closeBrowser, openPhone, type Phone, type PhoneOptions } from './phone';

let phone: Phone;

export async function openGallery(section: string, options?: PhoneOptions) {
  phone = await openPhone(`${inject('appUrl')}/gallery?section=${section}`, options);
  await phone.page.getByTestId(section.replace(/&.*/, '')).waitFor();
  return phone.page;
}

afterEach(async () => {
  expect(phone.errors).toEqual([]);
  await phone.close();
});
afterAll(closeBrowser);
