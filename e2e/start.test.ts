import { afterAll, expect, inject, test } from 'vitest';
import { closeBrowser, openPhone } from './support/phone';
import { readLocalStorage } from './support/storage';

afterAll(closeBrowser);

test('the application opens on the welcome screen, and a restart keeps what it had', async () => {
  const phone = await openPhone(inject('appUrl'));
  const { page } = phone;
  await page.getByText('Your keys.').waitFor();
  const installation = (await readLocalStorage(page))['async:installId'];
  await page.reload();
  await page.getByText('Your keys.').waitFor();
  expect((await readLocalStorage(page))['async:installId']).toBe(installation);
  expect(phone.errors).toEqual([]);
  await phone.close();
});
