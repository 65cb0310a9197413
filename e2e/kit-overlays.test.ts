/*
 * Drives overlays, long lists and tabs with keyboard, mouse and wheel, and checks what is shown
 * and where it stands. Much of it concerns movement: topOf reads a vertical position, and
 * restingPlace repeats that until two readings agree, so that places before and after a gesture
 * can be compared. Overlays count as closed when they have left the DOM, not when they are merely
 * invisible. Each test opens its own gallery section and builds on its earlier steps, so the steps
 * within a test can't change places.
 */
import type { Locator, Page } from 'playwright-core';
import { afterAll, expect, test } from 'vitest';
import { openGallery } from './support/gallery';
import { closeBrowser } from './support/phone';

afterAll(closeBrowser);

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();
const isGone = (overlay: Locator) => overlay.waitFor({ state: 'detached' });
/**
 * Rounded, so that fractions of a pixel don't count as movement. An element without a box gives
 * NaN, which equals nothing, not even itself, so restingPlace keeps waiting for it.
 */
const topOf = async (element: Locator) => Math.round((await element.boundingBox())?.y ?? Number.NaN);

/** Waits until an element has stopped moving, and returns its position. */
async function restingPlace(element: Locator): Promise<number> {
  // Starting from NaN forces at least two readings, 60 ms apart. There is no limit of its own: an
  // element that never rests runs into the timeout of the test.
  for (let last = Number.NaN; ; ) {
    const now = await topOf(element);
    if (now === last) return now;
    last = now;
    await element.page().waitForTimeout(60);
  }
}

test('Escape and the backdrop close the top overlay, and the focus returns to where it was', async () => {
  const page = await openGallery('Overlays');
  const sheet = page.getByRole('dialog', { name: 'What is dust?' });
  const question = page.getByRole('alertdialog', { name: 'Leave this page?' });
  const focused = () => page.evaluate(() => document.activeElement?.textContent);

  const opener = page.getByRole('button', { name: 'Explanation' });
  await opener.focus();
  await page.keyboard.press('Enter');
  await restingPlace(sheet.getByText('What is dust?'));
  await sheet.getByRole('link', { name: 'Ask a question' }).press('Enter');
  await question.waitFor();
  // Six steps are more than the question has buttons, so the focus would get out if it could.
  for (let step = 0; step < 6; step++) {
    await page.keyboard.press('Tab');
    // When the focus is on the body, its text is that of the whole page, hence the two patterns
    // without anchors. They would also accept the opener behind the question, which the check for
    // inert is there to exclude.
    expect(await focused()).toMatch(/^(Stay|Leave|)$|Leave this page|Explanation/);
    expect(await page.evaluate(() => !document.activeElement?.closest('[inert]'))).toBe(true);
  }

  await page.keyboard.press('Escape');
  await isGone(question);
  // One Escape closes one overlay. The focus can only return to this link if the sheet below is
  // still open.
  expect(await focused()).toBe('Ask a question');
  // This point near the upper edge lies on the backdrop, above the sheet.
  await page.mouse.click(195, 60);
  await isGone(sheet);
  expect(await focused()).toBe('Explanation');
});

test('a sheet follows the finger, and closes when it is pulled far enough', async () => {
  const page = await openGallery('Overlays');
  await press(page, 'Action sheet');
  const title = page.getByRole('dialog').getByText('Send', { exact: true });
  const resting = await restingPlace(title);
  // Leaves the mouse button down, so that the caller can look at the sheet halfway and decide when
  // to let go. The eight steps give the page a series of moves instead of one jump.
  const pull = async (distance: number) => {
    await page.mouse.move(195, resting + 10);
    await page.mouse.down();
    await page.mouse.move(195, resting + 10 + distance, { steps: 8 });
  };

  await pull(60);
  // The title need not follow by the full 60 pixels, but by more than half of them.
  expect(await topOf(title)).toBeGreaterThan(resting + 30);
  // A finger that has stopped moving doesn't swipe.
  await page.waitForTimeout(150);
  await page.mouse.up();
  expect(await restingPlace(title)).toBe(resting);

  await pull(220);
  await page.mouse.up();
  await isGone(title);
});

test('choosing an action closes its sheet; an alert with "Do not show again" ticked stays closed', async () => {
  const page = await openGallery('Overlays');
  await press(page, 'Action sheet');
  await page.getByRole('button', { name: /To a bank account/ }).click();
  await page.getByText('Chosen: FiatWithdrawal').waitFor();
  await isGone(page.getByRole('dialog'));

  await press(page, 'Ask once');
  await page.getByRole('checkbox', { name: 'Don’t show this again' }).click();
  await press(page, 'Cancel');
  await isGone(page.getByRole('alertdialog'));
  // Cancel has run nothing: the text is still that of the action sheet. The tick is remembered all
  // the same, so the second press goes straight to the new address.
  await page.getByText('Chosen: FiatWithdrawal').waitFor();
  await page.waitForTimeout(500);
  await press(page, 'Ask once');
  await page.getByText('Chosen: a new address').waitFor();
  // count() doesn't wait, so it comes after the text that proves the action has run.
  expect(await page.getByRole('alertdialog').count()).toBe(0);
});

test('nothing slides with reduced motion', async () => {
  const page = await openGallery('Overlays');
  await page.emulateMedia({ reducedMotion: 'reduce' });
  // The page starts again with the preference already set, so code that reads it only once sees it
  // too.
  await page.reload();
  await press(page, 'Explanation');
  const title = page.getByRole('dialog').getByText('What is dust?');
  // Read without waiting for rest. If the sheet slid in, this first position would differ from the
  // last one.
  const atOnce = await topOf(title);
  expect(await restingPlace(title)).toBe(atOnce);
});

test('a long list is pulled to refresh, and only its rows near the window exist', async () => {
  const page = await openGallery('Lists');
  const rows = page.getByTestId('row');
  const count = async () => {
    await page.waitForTimeout(300);
    return rows.count();
  };
  expect(await count()).toBeGreaterThan(5);
  // The list has hundreds of transactions, so fewer than 60 rows means that the others are not in
  // the DOM.
  expect(await count()).toBeLessThan(60);

  const first = page.getByText('Transaction 1', { exact: true });
  const top = await restingPlace(first);
  await page.mouse.move(100, top + 10);
  await page.mouse.down();
  await page.mouse.move(100, top + 200, { steps: 5 });
  await page.mouse.up();
  // The mouse pulled 190 pixels, but the list stays 64 lower while it refreshes, and then goes
  // back without another gesture.
  expect(await restingPlace(first)).toBe(top + 64);
  await expect.poll(() => topOf(first)).toBe(top);

  await rows.first().hover();
  // The wheel acts on what is under the mouse, hence the hover. 30,000 pixels end among the four
  // hundreds if a row is roughly 60 to 75 pixels high.
  await page.mouse.wheel(0, 30_000);
  await page
    .getByText(/^Transaction 4\d\d$/)
    .first()
    .waitFor();
  expect(await count()).toBeLessThan(60);
  await press(page, 'To the top');
  await page.getByText('Transaction 1', { exact: true }).waitFor();

  await page.getByTestId('search_input').fill('1000');
  await page.getByText('1 transactions').waitFor();
  await page.getByTestId('search_input').fill('nothing');
  await page.getByText('Nothing is called that.').waitFor();
});

test('a list’s header keeps its place when another tab’s list is shorter or empty', async () => {
  const page = await openGallery('Tabs');
  const total = page.getByText('$ 42,058.30');
  const header = await restingPlace(total);
  await page.getByText('Crypto 2', { exact: true }).hover();
  await page.mouse.wheel(0, 100);
  // Polled, because the header also rests at its old place until the wheel has taken effect.
  await expect.poll(() => restingPlace(total)).toBe(header - 100);
  // Each text proves that the list of its tab is shown before the header is measured. The last
  // pair returns to the first tab, which must not have lost its offset either.
  for (const [tab, text] of [
    ['NFT', 'No collectibles yet'],
    ['Orders', 'Orders 3'],
    ['Crypto', 'Crypto 3'],
  ] as const) {
    await page.getByRole('tab', { name: tab }).click();
    await page.getByText(text, { exact: true }).waitFor();
    expect(await restingPlace(total)).toBe(header - 100);
  }
});
