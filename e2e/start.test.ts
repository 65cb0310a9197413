import { afterAll, expect, inject, test } from 'vitest';
import { closeBrowser, openPhone } from './support/phone';

afterAll(closeBrowser);

test('the application opens', async () => {
  const phone = await openPhone(inject('appUrl'));
  await phone.page.getByText('Hello').waitFor();
  expect(phone.errors).toEqual([]);
  await phone.close();
});
