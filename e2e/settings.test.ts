/** The settings tab and the support pages. */
import { knownPhrase } from 'simulators/card/prepared';
import { afterAll, beforeAll, expect, inject, test } from 'vitest';
import { closeBrowser, openPhone, openTab, type Phone, pressAgain, pressButton } from './support/phone';
import { picture } from './support/picture';
import { restoreWallet } from './support/softwareWallet';

/**
 * This address is typed into the form, selects the parcels to read, and is expected again inside
 * the inspection data.
 */
const EMAIL = 'ada@example.org';

/**
 * Both tests use this one phone and its wallet. The first leaves the Wallet tab open, so the
 * second begins by going back to Settings.
 */
let phone: Phone;
beforeAll(async () => {
  phone = await openPhone(inject('appUrl'));
  await restoreWallet(phone.page, knownPhrase);
  await openTab(phone.page, 'Settings');
});
// If opening the phone failed, there is none to close, but the browser must still be closed.
afterAll(async () => {
  await phone?.close();
  await closeBrowser();
});

test('the home uses the chosen currency', async () => {
  const { page } = phone;
  await picture(page, 'settings');
  await page.getByText('Currency', { exact: true }).click();
  await page.getByRole('radio', { name: 'EUR' }).click();
  await page.getByRole('button', { name: 'Currency €' }).waitFor();
  await openTab(page, 'Wallet');
  await page.getByText(/€/).first().waitFor();
});

test('feedback is sent with logs and settings, and without secrets; a failure is shown', async () => {
  const { page, services } = phone;
  await openTab(page, 'Settings');
  // Opens a web page once, so that its URL may be stored somewhere.
  await page.getByText('Recommend us and earn').click();
  await page.frameLocator('iframe').last().getByText('Share your link.').waitFor();
  await pressButton(page, 'Close');
  await page.getByText('Self-check').click();
  await page.getByTestId('diagnosis_start').click();
  await page.getByTestId('ana_0_title_taskNodeAPI_success').waitFor();
  await picture(page, 'self-check');
  await pressAgain(page.getByTestId('diagnosis_feedback'));
  await page.getByTestId('feedback_email').fill(EMAIL);
  await page.getByTestId('feedback_message').fill('My coins do not load.');
  await picture(page, 'feedback');

  // With times: 1 only the first upload fails, so the press on “Try again” below gets through
  // without any change to the services.
  await services.fail({ path: '/api', contains: 'uploadLogFiles', status: 503, times: 1 });
  await page.getByTestId('feedback_send').click();
  await page.getByText('Not sent', { exact: true }).waitFor();
  // The failed attempt must leave no parcel, so the parcel read further down can only come from
  // the second attempt.
  expect(await services.parcels(EMAIL)).toEqual([]);
  await pressButton(page, 'Try again');
  await page.getByText('Sent. Thank you').waitFor();
  await picture(page, 'sent');

  const [parcel] = await services.parcels(EMAIL);
  expect(parcel).toMatchObject({ message: 'My coins do not load.', customerName: '' });
  const {
    'current.log': log,
    'InspectionData.txt': record,
    'UserReduxData.txt': state,
  } = parcel?.content ?? {};
  expect(log).toContain('AppLogger');
  expect(JSON.parse(record ?? '')).toMatchObject({ userInfo: { email: EMAIL } });
  expect(JSON.parse(state ?? '').map(({ key }: { key: string }) => key)).toContain('setting');
  const all = Object.values(parcel?.content ?? {}).join('\n');
  // The start of the phrase is enough, so a phrase that was cut off is found too. The second
  // pattern matches extended keys, public or private: xpub, ypub or zprv, for example, followed by
  // at least twenty more characters. All files of the parcel are searched, not only the three read
  // above.
  for (const secret of [knownPhrase.slice(0, 30), /[xyz]p(ub|rv)\w{20}/, /\/affiliates/]) {
    expect(all).not.toMatch(secret);
  }

  await page.keyboard.press('Escape');
  await page.getByTestId('feedback_done').click();
  await page.getByText('Privacy policy').waitFor();
});
