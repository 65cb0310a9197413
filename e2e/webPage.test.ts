/** Web pages of strangers: which scripts run in them, who can send messages, and where they can navigate. */
import type { FrameLocator, Page } from 'playwright-core';
import { afterAll, expect, inject, test } from 'vitest';
import { openGallery } from './support/gallery';
import { closeBrowser, openPhone, pressButton } from './support/phone';
import { picture } from './support/picture';
import { beginSoftwareWallet } from './support/softwareWallet';

afterAll(closeBrowser);

const originOf = (site: string) => `http://${site}.localhost:${new URL(inject('servicesUrl')).port}`;

const frameOf = (page: Page): FrameLocator => page.frameLocator('iframe');
const press = (page: Page, name: string) => frameOf(page).getByText(name).click();
/**
 * A click in the frame doesn't wait for the page it leads to, so tests call this before they rely
 * on the new document.
 */
const site = (page: Page, name: string) =>
  frameOf(page)
    .getByRole('heading', { name: `The ${name} site` })
    .waitFor();
/**
 * Hands back an unfinished poll: the matcher called on it reads the text again until it fits or
 * time runs out, so callers must await that matcher.
 */
const state = (page: Page) => expect.poll(() => page.getByTestId('page_state').textContent());
const said = (page: Page) => expect.poll(() => page.getByTestId('page_message').textContent());

async function open(page: Page, address: string): Promise<void> {
  await page.getByRole('textbox').fill(address);
  await pressButton(page, 'Open');
}

test('the injected script runs first, and messages stay within their own site', async () => {
  const page = await openGallery('WebPage');
  await site(page, 'first');
  const output = frameOf(page).locator('output');
  const before = 'Ran before this page: the application’s script';
  expect(await output.textContent()).toBe(before);

  await press(page, 'Tell the application');
  await said(page).toBe(`${originOf('first')} says: from The first site`);
  await pressButton(page, 'Answer');
  await frameOf(page)
    .getByText(`Answered ${originOf('first')}`)
    .waitFor();

  await press(page, 'To the other site');
  await site(page, 'second');
  // The second site has sent nothing yet when this is pressed. The last expectation finds its
  // output unchanged, so no answer has arrived there.
  await pressButton(page, 'Answer');
  await press(page, 'Tell the application');
  await said(page).toBe(`${originOf('second')} says: from The second site`);
  // The locator is looked up anew on each use, so this reads the second site's output: the script
  // ran first there too.
  expect(await output.textContent()).toBe(before);
});

test('a page opens only web addresses, and goes back and forward', async () => {
  const page = await openGallery('WebPage');
  await site(page, 'first');
  // This must leave no entry in the history: going back from `?step=2` below leads straight to the
  // first address.
  await press(page, 'To a page that is its own address');
  await press(page, 'Another address, same page');
  await state(page).toMatch(/^The first site .*\?step=2$/);
  await press(page, 'To the other site');
  await site(page, 'second');
  await press(page, 'To a real site');
  await page.getByText('This page needs its own tab').waitFor();
  // Each pattern rules out the page shown before it, so the poll can't pass on old text. The final
  // `\/$` doesn't match an address that ends in `?step=2`.
  for (const shown of [/^The second/, /^The first .*\?step=2$/, /^The first .*\/$/]) {
    await pressButton(page, 'Previous');
    await state(page).toMatch(shown);
  }
  expect(await page.getByRole('button', { name: 'Previous' }).isDisabled()).toBe(true);
  await pressButton(page, 'Next');
  await state(page).toMatch(/\?step=2$/);

  for (const address of ['javascript:top.location="/"', 'data:text/html,hidden', 'no address']) {
    await open(page, address);
    await page.getByText('This isn’t a web page').waitFor();
    expect(await page.locator('iframe').count()).toBe(0);
  }
});

test('the terms of use open inside the application, also after a page that failed to load', async () => {
  const phone = await openPhone(inject('appUrl'));
  const { page, services } = phone;
  // Fails one request only, so the first load shows the error and "Try again" gets the real page.
  await services.fail({ path: '/pages/quendalion/terms', status: 503, times: 1 });
  await beginSoftwareWallet(page);
  await page.getByText('Terms of use').click();
  await page.getByText('This couldn’t be loaded').waitFor();
  await picture(page, 'web-page-failed');
  await pressButton(page, 'Try again');
  await frameOf(page).getByRole('heading', { name: 'Terms of use' }).waitFor();
  await page.getByText('Quendalion', { exact: true }).last().waitFor();
  await picture(page, 'web-page');
  await pressButton(page, 'Close');
  await page.locator('iframe').waitFor({ state: 'detached' });
  expect(phone.errors).toEqual([]);
  await phone.close();
});
