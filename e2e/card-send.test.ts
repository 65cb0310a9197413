/** Transfers signed by a Uvo card, from the form to the real node. */
import { toAptosAddress } from 'coin-packages/aptos/transaction';
import { encodeAccountId } from 'coin-packages/stellar/address';
import { toSuiAddress } from 'coin-packages/sui/signing';
import { pubKeyToAddress } from 'coin-packages/tezos/names';
import { toTonAddress } from 'coin-packages/ton/wallet';
import { parseEther, parseUnits } from 'ethers';
import { afterAll, beforeAll, describe, expect, inject, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { etherOf, newAddress, USDT, usdtOf } from './support/ethereum';
import { closeAlert, closeBrowser, openPhone, type Phone, pressButton, shownText } from './support/phone';
import { picture } from './support/picture';
import { fillForm } from './support/sendForm';
import { addSetUpCard, type Ed25519Key, order, pressCard, readQuestion } from './support/setUpCard';
import { confirmButton, touchSensor } from './support/softwareWallet';
import { changeDatabase } from './support/storage';

// Sends coins from the app with a simulated card that has its own screen. The phone takes the
// order and confirms the user, the card shows amount and recipient, and the transfer goes out
// after a press on the card. Addresses are funded through the test services, followed by a reload
// in the tests that go on to pay. Where an Ethereum-style chain is used, the recipient's balance
// is read from the node. The table of chains shares one phone, while the other tests open their
// own.
afterAll(closeBrowser);

/**
 * Ether is funded along with the token because a token transfer on Ethereum pays its fee in Ether.
 * The reload comes after both, so the app starts with the funds in place.
 */
async function openCardWallet() {
  const phone = await openPhone(inject('appUrl'));
  const { address } = await addSetUpCard(phone.page, [
    { coinType: CoinType.ETH, name: 'Ethereum', symbol: 'ETH', decimals: 18 },
    { coinType: CoinType.ETH_USDT, name: 'Tether USD', symbol: 'USDT', decimals: 6 },
  ]);
  await phone.services.fund({ chain: 'ETH', address, amount: '2' });
  await phone.services.fund({ chain: 'ETH', tokenId: USDT, address, amount: '100' });
  await phone.page.reload();
  return phone;
}

test('Ether and a token are sent once the user has agreed to what the card shows', async () => {
  const phone = await openCardWallet();
  const { page } = phone;
  // A new address starts with no balance, so the later checks can compare with the exact amount
  // sent.
  const recipient = newAddress();

  await fillForm(page, CoinType.ETH, recipient, '0.25');
  await page.getByTestId('cmm_btn_next_step').last().click();
  await confirmButton(page).click();
  // A refused finger must not use up the order: after the alert closes, the same confirmation can
  // be pressed again.
  await pressButton(page, 'Wrong finger');
  await closeAlert(page, 'couldn’t confirm that it’s you');
  await confirmButton(page).click();
  await touchSensor(page);
  expect(await readQuestion(page)).toEqual(['0.25 ETH', `to ${recipient}`]);
  // The phone has confirmed the user, but the card hasn't been pressed yet, so nothing may have
  // arrived.
  expect(await etherOf(phone, recipient)).toBe(0n);
  await pressCard(page, 'press');
  await page.getByTestId('tx_send_done_btn').click();
  expect(await etherOf(phone, recipient)).toBe(parseEther('0.25'));

  // Whoever finds the phone unlocked could take the sensor from the application in the phone's settings.
  await page.evaluate(() => localStorage.setItem('simulated:fingerprintRefused', 'true'));
  await fillForm(page, CoinType.ETH_USDT, recipient, '12.5');
  await page.getByTestId('cmm_btn_next_step').last().click();
  await confirmButton(page).click();
  // With the fingerprint refused, the passcode takes its place. The card still asks its own
  // question afterwards.
  await pressButton(page, 'Enter the passcode');
  expect(await readQuestion(page)).toEqual(['12.5 USDT', `to ${recipient}`]);
  await pressCard(page, 'press');
  await page.getByTestId('tx_send_done_btn').click();
  // The token has 6 decimals, so 12.5 becomes 12500000 units.
  expect(await usdtOf(phone, recipient)).toBe(parseUnits('12.5', 6));
  expect(phone.errors).toEqual([]);
  await phone.close();
});

// Ends at the update page: the app stops the order after the phone's confirmation, before a
// question appears on the card.
test('a card with firmware too old for the coin is updated before it is asked to sign', async () => {
  const phone = await openPhone(inject('appUrl'));
  const { page } = phone;
  const { addressOf } = await addSetUpCard(
    page,
    [{ coinType: CoinType.BSC, name: 'BNB Smart Chain', symbol: 'BNB' }],
    { model: 'Uvo', cardIds: ['QDU0000001'], seVersion: 300 },
  );
  await phone.services.fund({ chain: 'BSC', address: addressOf(CoinType.BSC), amount: '2' });
  // The app keeps its own record of the version, so the stored row is set to the same 300 as the
  // card.
  await changeDatabase(page, database => database.run('UPDATE Card SET seVersion = 300'));
  await fillForm(page, CoinType.BSC, newAddress(), '0.25');
  await page.getByTestId('cmm_btn_next_step').last().click();
  await confirmButton(page).click();
  await shownText(page, 'Your card needs an update').waitFor();
  await picture(page, 'too-old', true);
  await page.getByRole('alertdialog').getByText('Next', { exact: true }).click();
  await shownText(page, 'Update your card').waitFor();
  await picture(page, 'too-old-update');
  expect(phone.errors).toEqual([]);
  await phone.close();
});

/**
 * One row serves both to set up the coin on the card and to run its test case, so the two can't
 * drift apart.
 */
interface Row {
  chain: string;
  /** Only for EVM chains. */
  chainId?: number;
  coinType: CoinType;
  name: string;
  symbol: string;
  /**
   * When left out, the test uses a new Ethereum address, which suits the EVM rows only. Other
   * chains need an address in their own format.
   */
  recipient?: string;
  /**
   * Given for chains whose address comes from an Ed25519 key: the path of the key, and the
   * function that turns it into an address.
   */
  ed25519?: Ed25519Key;
}

/** Chains for which the card has a separate program. */
const OTHERS: Row[] = [
  {
    chain: 'BTC',
    coinType: CoinType.BTC84,
    name: 'Bitcoin SegWit',
    symbol: 'BTC',
    recipient: 'bc1p5cyxnuxmeuwuvkwfem96lqzszd02n6xdcjrs20cac6yqjjwudpxqkedrcr',
  },
  {
    chain: 'ZEC',
    coinType: CoinType.ZEC,
    name: 'Zcash',
    symbol: 'ZEC',
    recipient: 't1gtRERLXEZ1xS4fPMnR1K8DyHCHUjAgWni',
  },
  {
    chain: 'DOT',
    coinType: CoinType.DOT,
    name: 'Polkadot',
    symbol: 'DOT',
    recipient: '15oF4uVJwmo4TdGW7VfQxNLavjCXviqxT9S1MgbjMNHr6Sp5',
  },
  {
    chain: 'XLM',
    coinType: CoinType.XLM,
    name: 'Stellar',
    symbol: 'XLM',
    recipient: 'GB3JDWCQJCWMJ3IILWIGDTQJJC5567PGVEVXSCVPEQOTDN64VJBDQBYX',
    ed25519: { path: "m/44'/148'/0'", isBip32: true, toAddress: encodeAccountId },
  },
  {
    chain: 'ATOM',
    coinType: CoinType.ATOM,
    name: 'Cosmos Hub',
    symbol: 'ATOM',
    recipient: 'cosmos1fl48vsnmsdzcv85q5d2q4z5ajdha8yu34mf0eh',
  },
  {
    chain: 'TON',
    coinType: CoinType.TON,
    name: 'TON',
    symbol: 'TON',
    recipient: 'UQAREREREREREREREREREREREREREREREREREREREREREbvW',
    ed25519: { path: "m/44'/607'/0'", toAddress: toTonAddress },
  },
  {
    chain: 'SUI',
    coinType: CoinType.SUI,
    name: 'Sui',
    symbol: 'SUI',
    recipient: `0x${'1f'.repeat(32)}`,
    ed25519: { path: "m/44'/784'/0'/0'/0'", toAddress: toSuiAddress },
  },
  {
    chain: 'APTOS',
    coinType: CoinType.APTOS,
    name: 'Aptos',
    symbol: 'APT',
    recipient: `0x${'1f'.repeat(32)}`,
    ed25519: { path: "m/44'/637'/0'/0'/0'", toAddress: toAptosAddress },
  },
];

// Setting up and funding happen once for the whole table, so the cases share one page and each
// must finish its payment before the next starts an order.
describe('coins of other chains are sent, and the card names them', () => {
  const rows: Row[] = [
    { chain: 'BSC', chainId: 56, coinType: CoinType.BSC, name: 'BNB Smart Chain', symbol: 'BNB' },
    { chain: 'ETC', chainId: 61, coinType: CoinType.ETC, name: 'Ethereum Classic', symbol: 'ETC' },
    ...OTHERS,
  ];
  let phone: Phone;

  beforeAll(async () => {
    phone = await openPhone(inject('appUrl'));
    const { addressOf } = await addSetUpCard(phone.page, rows);
    // The addresses are on different chains and don't depend on each other, so they are funded at
    // the same time. The reload waits for all of them.
    await Promise.all(
      rows.map(({ chain, coinType }) =>
        phone.services.fund({ chain, address: addressOf(coinType), amount: '2' }),
      ),
    );
    await phone.page.reload();
  });

  // The default recipient is created anew for each case that has none, so the EVM balance check
  // starts from zero.
  test.each(rows)('$symbol', async ({ coinType, symbol, chainId, recipient = newAddress() }) => {
    const { page } = phone;
    await order(page, coinType, recipient, '0.25');
    expect(await readQuestion(page)).toEqual([`0.25 ${symbol}`, `to ${recipient}`]);
    await pressCard(page, 'press');
    await page.getByTestId('tx_send_done_btn').click();
    // The balance can be read this way only on EVM chains. For the others, the card's question and
    // the done button are what the case checks.
    if (chainId) expect(await etherOf(phone, recipient, chainId)).toBe(parseEther('0.25'));
    expect(phone.errors).toEqual([]);
  });

  // If opening the phone failed, `phone` is still unset, and the optional call keeps that first
  // error from being joined by a second one.
  afterAll(() => phone?.close());
});

// On Tezos, an address must reveal its public key before it can send, so one order leads to two
// signatures. The card is asked about the key first and about the payment afterwards.
test('an address of Tezos publishes its key first, and the form closes after the payment that follows', async () => {
  const phone = await openPhone(inject('appUrl'));
  const { page } = phone;
  const { addressOf } = await addSetUpCard(page, [
    {
      coinType: CoinType.XTZ,
      name: 'Tezos',
      symbol: 'XTZ',
      decimals: 6,
      ed25519: { path: "m/44'/1729'/0'/0'", toAddress: pubKeyToAddress },
    },
  ]);
  await phone.services.fund({ chain: 'XTZ', address: addressOf(CoinType.XTZ), amount: '2' });
  await page.reload();
  await order(page, CoinType.XTZ, 'tz1VSUr8wwNhLAzempoch5d6hLRiTh8Cjcjb', '0.25');
  // Public keys of this type start with `edpk` in Tezos notation. The pattern checks the kind of
  // value shown without fixing the key itself.
  expect(await readQuestion(page)).toEqual(['Reveal', expect.stringMatching(/^edpk/)]);
  await pressCard(page, 'press');
  // After the reveal the button reads Next instead of ending the order, and leads back to the
  // form.
  await page.getByTestId('tx_send_done_btn').getByText('Next', { exact: true }).click();
  await page.getByTestId('cmm_btn_next_step').last().click();
  await page.getByText('Confirm transaction').last().waitFor();
  // The amount entered before the reveal must still be there, since the test doesn't fill the form
  // again.
  await page.getByText('0.25').last().waitFor();
  // The payment is a transaction of its own, so the phone confirms the user again before the card
  // asks.
  await confirmButton(page).click();
  await touchSensor(page);
  await readQuestion(page);
  await pressCard(page, 'press');
  // Allows up to 60 seconds, because this payment can only succeed after the reveal has taken
  // effect on the chain.
  await page.getByTestId('tx_send_done_btn').click({ timeout: 60_000 });
  // The history page shows that the form has closed, unlike after the reveal, when it stayed open
  // for the payment.
  await page.getByTestId('wallet_history').waitFor();
  expect(phone.errors).toEqual([]);
  await phone.close();
});
