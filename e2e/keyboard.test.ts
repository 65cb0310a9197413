/*
 * Walks through adding a coin, entering the password and changing it on a 320 by 568 page, and
 * checks at each stop that the field or button in use stays reachable. Opening the keyboard is
 * imitated by making the page lower, so every check of this kind comes after the resize. The page
 * gets its full height back before the test moves to another screen.
 */
import type { Locator, Page } from 'playwright-core';
import { afterAll, expect, inject, test } from 'vitest';
import { openManager } from './support/manageCoins';
import { closeBrowser, goBack, openPhone, press } from './support/phone';
import { picture } from './support/picture';
import { PASSWORD, restoreWallet } from './support/softwareWallet';

afterAll(closeBrowser);

const SMALLEST = { width: 320, height: 568 };
/** As high as on the smallest iPhone. Browsers have none, so the page gets smaller as it does on phones. */
const KEYBOARD = 253;

/**
 * Open, the page is 568 − 253 = 315 pixels high; closed, it has the full 568.
 */
const setKeyboard = (page: Page, isOpen: boolean) =>
  page.setViewportSize({ ...SMALLEST, height: SMALLEST.height - (isOpen ? KEYBOARD : 0) });

/** Whole, and with nothing over it. */
const isInSight = (element: Locator) =>
  element.evaluate(it => {
    const { x, y, width, height, bottom } = it.getBoundingClientRect();
    // Null when the middle lies outside the page, and the check then fails.
    const top = document.elementFromPoint(x + width / 2, y + height / 2);
    // The topmost element may be inside the one checked, like a label in a button, or around it;
    // anything else covers it. With the keyboard open, a bottom edge at 320 fails against a height
    // of 315.
    return y >= 0 && bottom <= innerHeight && (it.contains(top) || !!top?.contains(it));
  });
/**
 * Polls, because the layout may need a moment to settle after the resize.
 */
const isSeen = (element: Locator) => expect.poll(() => isInSight(element)).toBe(true);

test('on the smallest phone, the keyboard covers neither the field nor the button', async () => {
  const { page, errors } = await openPhone(inject('appUrl'));
  await restoreWallet(page);
  await page.getByTestId('wallet_send_btn').waitFor();
  await setKeyboard(page, false);

  await openManager(page);
  await page.getByTestId('add_coin_btn').last().click();
  await page.getByTestId('search_input').last().click();
  await setKeyboard(page, true);
  await page.getByTestId('search_input').last().fill('doge');
  const coin = page.getByTestId('add_coin_checkbox_DOGE');
  await isSeen(coin);
  await coin.click();
  await isSeen(page.getByTestId('add_coin_confirm'));
  await picture(page, 'keyboard-add-coins');
  await setKeyboard(page, false);
  await goBack(page);
  await goBack(page);

  await press(page, 'Settings');
  await press(page, 'Security');
  const password = page.getByTestId('password_validation');
  await password.click();
  await setKeyboard(page, true);
  await isSeen(password);
  // Exact, so that a button whose name merely contains the word isn't taken for it.
  await isSeen(page.getByRole('button', { name: 'Next', exact: true }));
  await picture(page, 'keyboard-password');
  await password.fill(PASSWORD);
  await setKeyboard(page, false);
  await press(page, 'Next');

  await press(page, 'Change password');
  const repetition = page.getByTestId('confirm_password_text_field');
  await repetition.click();
  await setKeyboard(page, true);
  await isSeen(repetition);
  await isSeen(page.getByTestId('cmm_btn_confirm'));
  await picture(page, 'keyboard-new-password');
  expect(errors).toEqual([]);
});
