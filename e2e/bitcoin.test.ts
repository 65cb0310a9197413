/** Bitcoin payments of the software wallet. The simulated network checks the script of each input. */
import { HDKey } from '@scure/bip32';
import { generateMnemonic, mnemonicToSeed } from '@scure/bip39';
import { wordlist } from '@scure/bip39/wordlists/english.js';
import { p2tr } from '@scure/btc-signer';
import { afterAll, expect, inject, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { DAY, MINUTE } from '@/utils/time';
import {
  closeBrowser,
  openPhone,
  type Phone,
  pressAgain,
  pressButton,
  pullToRefresh,
  shownText,
} from './support/phone';
import { picture } from './support/picture';
import { openForm } from './support/sendForm';
import { confirmButton, restoreWallet, touchSensor } from './support/softwareWallet';

// Each test closes its own phones. The browser they share is closed once at the end.
afterAll(closeBrowser);

/**
 * A taproot address of the main network. Its output is larger than that of older address types,
 * which counts in the sizes and fees expected below.
 */
const RECIPIENT = 'bc1p4qhjn9zdvkux4e44uhx8tc55attvtyu358kutcqkudyccelu0was9fqzwh';

const amountField = ({ page }: Phone) => page.getByTestId('amount_text_input').last();

/**
 * Opens the form for a payment on several phones with the same phrase. The wallet has half a bitcoin and the other
 * amounts.
 */
async function openForms(count: number, others: readonly string[] = []): Promise<Phone[]> {
  // The address is worked out here from the phrase, so that it can be funded before a wallet
  // exists. The path is that of the first receiving address in the first taproot account, which
  // the app knows as `BTC86`.
  const phrase = generateMnemonic(wordlist);
  const key = HDKey.fromMasterSeed(await mnemonicToSeed(phrase)).derive("m/86'/0'/0'/0/0");
  // The compressed public key has 33 bytes. Taproot uses only the last 32, so the leading byte,
  // which tells the parity, is cut off.
  const address = p2tr((key.publicKey ?? new Uint8Array()).slice(1)).address ?? '';
  const phones = await Promise.all(Array.from({ length: count }, () => openPhone(inject('appUrl'))));
  // One payment serves all the phones, since they share the phrase. It comes before the wallets
  // are restored, so the coins are there when a wallet first looks.
  for (const amount of ['0.5', ...others]) await phones[0]?.services.fund({ chain: 'BTC', address, amount });
  for (const { page } of phones) {
    await restoreWallet(page, phrase);
    await openForm(page, CoinType.BTC86);
    await page.getByTestId('address_text_input').last().fill(RECIPIENT);
  }
  return phones;
}

async function chooseEverything(phone: Phone): Promise<void> {
  // "Max" is half a bitcoin less the fee, so it begins with 0.4999. The value is polled because it
  // may follow the press with a delay. The check only fits a wallet that got no other amounts.
  await phone.page.getByTestId('max_button').click();
  await expect.poll(() => amountField(phone).inputValue()).toMatch(/^0\.4999/);
}

async function goOn({ page }: Phone): Promise<void> {
  await page.getByTestId('cmm_btn_next_step').last().click();
  // An earlier sheet may still be closing.
  await shownText(page, 'Confirm transaction').waitFor();
}

async function confirm({ page }: Phone): Promise<void> {
  await pressAgain(confirmButton(page));
  await touchSensor(page);
}

test('everything can be sent, or a part of it at a chosen fee rate, which can be raised later', async () => {
  const [phone] = (await openForms(1)) as [Phone];
  const { page } = phone;
  await chooseEverything(phone);
  // Typing an amount has to end the choice of "Max". Otherwise the payment would have a single
  // output, and the fee expected below would not fit.
  await amountField(phone).fill('0.2');
  await goOn(phone);
  await pressButton(page, 'Network fee: Edit');
  // The field is emptied first, because `pressSequentially` adds to what is there. Typing key by
  // key also takes the field through the unfinished value "20.".
  await page.getByLabel('Fee rate').fill('');
  await page.getByLabel('Fee rate').pressSequentially('20.5');
  await page.getByText('Only whole numbers count here: this is 20.').waitFor();
  // One input, two outputs: 154 virtual bytes.
  await page.getByText('0.0000308 BTC').waitFor();
  // 154 virtual bytes at 20 satoshi are 3,080 satoshi, the 0.0000308 BTC just awaited. A rate of
  // 20.5 would have given 3,157.
  await page.getByTestId('apply_fee').click();
  await confirm(phone);
  await page.getByTestId('tx_send_done_btn').click();

  // The locator is only looked up when it is used, so it can be made before the history is open,
  // and it finds the entry again after the fee was raised. The sign is a real minus, not a hyphen.
  const entries = page.getByTestId('history_item').getByText('− 0.2 BTC');
  await page.getByTestId('wallet_history').click();
  await entries.click();
  await page.getByTestId('history_bumpFee').click();
  // The replacement spends the same coins as the first payment, so the network can confirm just
  // one of them.
  await page.getByText('Only one of the two').waitFor();
  await page.getByTestId('bump_fee_confirm').click();
  // An earlier sheet may still be closing.
  await shownText(page, 'Confirm transaction').waitFor();
  await confirm(phone);
  await page.getByTestId('tx_send_done_btn').click();
  await pullToRefresh(page);
  await page.getByText('Pending').first().waitFor();
  // The entry must now show the replacement's fee: 3,080 satoshi and a tenth more are 3,388, or 22
  // satoshi for each of the 154 virtual bytes.
  await entries.click();
  // Ten percent more.
  await page.getByText('0.00003388 BTC').waitFor();

  // The next try gets lost, and a block has the payment meanwhile.
  await page.getByTestId('history_bumpFee').click();
  await page.getByTestId('bump_fee_confirm').click();
  await shownText(page, 'Confirm transaction').waitFor();
  // The request is dropped without an answer, so the wallet can't know whether the payment went
  // out. It is armed only now, because the earlier payments need the same request to work.
  await phone.services.fail({ path: '/api', contains: 'mutation sendTx', drop: true });
  await confirm(phone);
  await page.getByText('We can’t tell if it was sent').waitFor();
  // The drop has to be lifted before the wallet tries again, or the second try would be lost as
  // well.
  await phone.services.reset();
  // `moveClock` counts in days, so two minutes are passed as a fraction of a day.
  await phone.services.moveClock((2 * MINUTE) / DAY);
  // The page may have heard of it by itself.
  await shownText(page, 'Try again')
    .click({ timeout: 3000 })
    .catch(() => {});
  await page.getByText('The network has already confirmed it.').waitFor();
  await picture(page, 'bump-late', true);
  expect(phone.errors).toEqual([]);
  await phone.close();
});

// Both phones hold the same phrase and so the same coins. The first prepares to send everything,
// and the other spends 0.2 of it before the first confirms.
test('what another phone spends in the meantime is not spent again, and "Max" is what is left', async () => {
  const [phone, other] = (await openForms(2)) as [Phone, Phone];
  await chooseEverything(phone);
  // This phone must reach the confirmation before the other one pays. Its prepared payment then
  // rests on coins that are gone by the time it is confirmed.
  await goOn(phone);
  await amountField(other).fill('0.2');
  await goOn(other);
  await confirm(other);
  await other.page.getByTestId('tx_send_done_btn').waitFor();

  await confirm(phone);
  await phone.page.getByText('An earlier payment is still on its way').waitFor();
  await pressButton(phone.page, 'Got it');
  // 0.5 less the 0.2 already spent and the fees leaves 0.2999 and some satoshi. "Max" isn't
  // pressed again: the form has to keep that choice and work out the new amount by itself.
  await expect.poll(() => amountField(phone).inputValue()).toMatch(/^0\.2999/);
  await goOn(phone);
  await confirm(phone);
  await phone.page.getByTestId('tx_send_done_btn').click();

  // The higher fee is taken from the payment: nothing else is left.
  await phone.page.getByTestId('wallet_history').click();
  await phone.page.getByTestId('history_item').getByText('− 0.2999').click();
  await phone.page.getByTestId('history_bumpFee').click();
  await phone.page.getByTestId('bump_fee_confirm').click();
  await shownText(phone.page, 'Confirm transaction').waitFor();
  await picture(phone.page, 'bump-max');
  await confirm(phone);
  await phone.page.getByTestId('tx_send_done_btn').waitFor();
  expect([...phone.errors, ...other.errors]).toEqual([]);
  await Promise.all([phone.close(), other.close()]);
});

// The inscribed outputs are kept back at first. Without the tick they are spent too, and ticking
// again has to lead back to the first amount.
test('"Max" includes coins with inscriptions only if the user wants it', async () => {
  // The simulated network pays this as outputs of 546 and 819 satoshi, and treats those of 546 as inscribed.
  const [phone] = (await openForms(1, ['0.00001365', '0.00001365'])) as [Phone];
  const { page } = phone;
  const keep = page.getByRole('checkbox', { name: 'Keep inscriptions' });
  const readAmount = () => amountField(phone).inputValue();
  await page.getByTestId('max_button').click();
  // Four inputs at 5 satoshi per virtual byte; six with the inscribed ones.
  await expect.poll(readAmount).toBe('0.50000218');
  // Besides the inscribed outputs the wallet has 50,000,000 + 2 × 819 = 50,001,638 satoshi. Four
  // inputs and one output take 284 virtual bytes, a fee of 1,420, which leaves the 50,000,218 just
  // read.
  await keep.click();
  await expect.poll(readAmount).toBe('0.50000735');
  // The two inscribed outputs add 1,092 satoshi, but the payment grows to 399 virtual bytes and
  // costs 1,995. So "Max" rises by 1,092 − 575 = 517 satoshi, from 50,000,218 to 50,000,735.
  await keep.click();
  await expect.poll(readAmount).toBe('0.50000218');
  await goOn(phone);
  await confirm(phone);
  await page.getByTestId('tx_send_done_btn').waitFor();
  expect(phone.errors).toEqual([]);
  await phone.close();
});
