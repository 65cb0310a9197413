import { afterAll, expect, inject, test } from 'vitest';
import { closeBrowser, openPhone } from './support/phone';
import { picture } from './support/picture';
import { changeDatabase, queryDatabase, readLocalStorage } from './support/storage';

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

test('an older release says why it can’t open the wallets of a newer one, and leaves them alone', async () => {
  const phone = await openPhone(inject('appUrl'));
  const { page } = phone;
  await page.getByText('Your keys.').waitFor();
  await changeDatabase(page, database => database.run('PRAGMA user_version = 999'));
  await page.getByText('install the latest version').waitFor();
  await picture(page, 'newer-database');
  expect(await queryDatabase(page, 'PRAGMA user_version')).toEqual([[999]]);
  await phone.close();
});
