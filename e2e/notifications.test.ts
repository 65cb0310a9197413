/** Notifications: the list, the unread ones, and one that is tapped while the application is locked. */
import { knownPhrase } from 'simulators/card/prepared';
import { afterAll, beforeAll, expect, inject, test } from 'vitest';
import { closeBrowser, openPhone, type Phone, pressButton } from './support/phone';
import { picture } from './support/picture';
import { lockWithPassword, restoreWallet, unlockWithPassword } from './support/softwareWallet';

/**
 * Both tests use this phone one after the other. The second one sets a password on it, so a test
 * that is added after it starts with that.
 */
let phone: Phone;
beforeAll(async () => {
  phone = await openPhone(inject('appUrl'));
  await restoreWallet(phone.page, knownPhrase);
});
afterAll(async () => {
  await phone?.close();
  await closeBrowser();
});

test('the bell opens the notifications; opened ones are marked as read, and older ones come, even if the end is reached first', async () => {
  const { page } = phone;
  await page.getByRole('button', { name: 'Notifications' }).click();
  await page.getByTestId('notification_26_unread').waitFor();
  await picture(page, 'notifications');
  await page.getByTestId('notification_24_unread').click();
  await page.getByRole('heading', { name: 'A quiet day, number 1' }).waitFor();
  await picture(page, 'notification');
  await pressButton(page, 'Got it');
  await page.getByTestId('notification_24_read').waitFor();
  await pressButton(page, 'Back');
  // Three faults are set for the same path: one late answer, one late 503, and lateness for
  // whatever follows. "Try again" needs the failure, and the older notifications need the later
  // answers to succeed.
  const service = { path: '/cash-out/notification-center', delay: 3000 };
  await phone.services.fail({ ...service, times: 1 });
  await phone.services.fail({ ...service, status: 503, times: 1 });
  await phone.services.fail(service);
  await page.getByRole('button', { name: 'Notifications' }).click();
  // The pauses add up to 8 × 150 ms = 1.2 seconds, well below the delay of 3 seconds, so the end
  // of the list is reached while an answer is still on its way. The mouse has to be over the list,
  // or the wheel wouldn't scroll it.
  for (let turn = 0; turn < 8; turn += 1) {
    await page.mouse.move(195, 500);
    await page.mouse.wheel(0, 2000);
    await page.waitForTimeout(150);
  }
  await pressButton(page, 'Try again');
  // The press is answered at once, long before the service.
  await page.getByText('This couldn’t be loaded').waitFor({ state: 'detached', timeout: 1000 });
  await page.getByText('A quiet day, number 24', { exact: true }).waitFor();
  await pressButton(page, 'Back');
});

test('a message that is tapped while the application is locked opens once, after the lock', async () => {
  const { page } = phone;
  await lockWithPassword(page);
  await page.reload();
  await page.getByTestId('password_validation').waitFor();
  // After the reload the page needs time to set up its simulated push. A tap before that would be
  // lost silently, because of the `?.`.
  await page.waitForFunction(() => globalThis.simulatedPush !== undefined);
  await page.evaluate(() => globalThis.simulatedPush?.tap());
  // A count of zero right after the tap would prove nothing; the message gets 1.5 seconds in which
  // it could wrongly appear over the lock.
  await page.waitForTimeout(1500);
  const opened = page.getByRole('heading', { name: 'Sui is here' });
  expect(await opened.count()).toBe(0);
  await unlockWithPassword(page);
  await opened.waitFor();
  await pressButton(page, 'Got it');
  // The same wait again, now for a second opening after the message was closed.
  await page.waitForTimeout(1500);
  expect(await opened.count()).toBe(0);
});
