/** A card pays on Stellar and on a Kinesis network, whose own library reads what it has signed. */
import { encodeAccountId } from 'coin-packages/stellar/address';
import { expect, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { SLIP0010 } from '@/coins/stellar.table';
import { HELD_CARD, M_CARD, OLD_HELD_CARD, openTestWallets, reach, UVO_CARD } from '../testing';
import { TooLongForCardError } from '../wallet/errors';

const wallets = openTestWallets();

/** Of the published phrase "abandon … about" (SEP-5). */
const SLIP_ADDRESS = 'GB3JDWCQJCWMJ3IILWIGDTQJJC5567PGVEVXSCVPEQOTDN64VJBDQBYX';

test('a card tells the published address', async () => {
  const { wallet } = await wallets.open(UVO_CARD, CoinType.XLM);
  // The protocol chooses the key here; the card's adapter leaves the index unused.
  expect(await wallet.getAddressBySeed(1, SLIP0010)).toBe(SLIP_ADDRESS);
});

test('an account’s minimum balance grows with each trust line and offer', async () => {
  const { wallet, address: fromAddress } = await wallets.open(UVO_CARD, CoinType.XLM);
  const body = { account_id: fromAddress, sequence: '7', subentry_count: 3 };
  // With status 200, this supplies an account that has three subentries.
  await wallets.services.fail({ path: `/nodes/stellar/accounts/${fromAddress}`, status: 200, body });
  const payment = { coinType: CoinType.XLM, fromAddress, toAddress: SLIP_ADDRESS, amount: '1' };
  const fee = await wallet.estimateTxFee(payment);
  await wallets.services.reset();
  // Three subentries make five reserved entries of 0.5 each, so 10 - 2.5 - 0.001 is left. The fee
  // already carries the reserve, which is why the made-up account can be reset before this step.
  expect(await wallet.estimateMaxAmount({ ...payment, fee }, { fromBalance: '10' })).toBe('7.499');
});

test.each([
  [CoinType.XLM, 'XLM', '0.001', UVO_CARD],
  [CoinType.XLM, 'XLM', '0.001', HELD_CARD],
  [CoinType.XLM, 'XLM', '0.001', OLD_HELD_CARD],
  [CoinType.XLM, 'XLM', '0.001', M_CARD],
  [CoinType.KAU, 'KAU', '0.02251', UVO_CARD],
  [CoinType.KAG, 'KAG', '0.02251', UVO_CARD],
  [CoinType.KAG, 'KAG', '0.02251', HELD_CARD],
  [CoinType.KAG, 'KAG', '0.02251', M_CARD],
])('%s: the amount, the fee and the memo that were shown', async (coinType, chain, expectedFee, cardId) => {
  const amount = '5';
  const { wallet, address } = await wallets.open(cardId, coinType);
  await wallets.services.fund({ chain, address, amount: '20' });
  // The cases share one recipient, so balances are compared with those from before the payments.
  const own = Number(await wallet.getBalance(coinType, address));
  const before = Number(await wallet.getBalance(coinType, SLIP_ADDRESS));
  // The first payment makes the recipient's account where there is none.
  for (const memoOrTag of ['4021', '']) {
    const { fee, asked } = await wallets.pay(cardId, {
      coinType,
      amount,
      toAddress: SLIP_ADDRESS,
      memoOrTag,
    });
    expect(fee.amount).toBe(expectedFee);
    // What the card asked is compared only for these two cards; the other cases still check the
    // fee and the balances.
    if (![UVO_CARD, M_CARD].includes(cardId)) continue;
    expect(asked).toEqual([
      [`${amount} ${chain}`, `to ${SLIP_ADDRESS}`, ...(memoOrTag ? ['memo 4021'] : [])],
    ]);
  }
  // Two payments of 5 each.
  expect(await wallet.getBalance(coinType, SLIP_ADDRESS)).toBe(String(before + 10));
  expect(Number(await wallet.getBalance(coinType, address))).toBeCloseTo(
    // Stellar takes less than was offered.
    own - 10 - 2 * (coinType === CoinType.XLM ? 0.00001 : Number(expectedFee)),
    7,
  );
});

// Both rounds use one estimate, made before the recipient had an account. The second payment can
// only arrive because the sequence number and `toAccountExists` are fetched again before signing;
// with the old values, it would try to create an existing account.
test('a payment arrives, though another one has made the recipient’s account since it was confirmed', async () => {
  const { wallet, address: fromAddress } = await wallets.open(UVO_CARD, CoinType.XLM);
  // An account of its own, which the other tests don't pay, so the totals can be exact.
  const toAddress = encodeAccountId('5e'.repeat(32));
  const payment = { coinType: CoinType.XLM, fromAddress, toAddress, amount: '5' };
  const rawData = { ...payment, fee: await wallet.estimateTxFee(payment) };
  for (const total of ['5', '10']) {
    const signed = await reach(UVO_CARD, () => wallet.signData({ rawData }));
    await wallet.sendSignedTransaction(rawData, signed);
    expect(await wallet.getBalance(CoinType.XLM, toAddress)).toBe(total);
  }
});

// The fee field has 32 bits, so it holds at most 429.4967295. At 0.45% plus 0.00001, which also
// gives the 0.02251 for an amount of 5, sending 95443 costs 429.49351 and fits, while 95444 costs
// 429.49801 and doesn't.
test('an amount whose fee has no room in a transaction is refused before it is signed', async () => {
  const coinType = CoinType.KAU;
  const { wallet, address: fromAddress } = await wallets.open(UVO_CARD, coinType);
  const check = async (amount: string) => {
    const payment = { coinType, fromAddress, toAddress: SLIP_ADDRESS, amount };
    const rawData = { ...payment, fee: await wallet.estimateTxFee(payment) };
    await wallet.validateTxInputs(rawData, { fromBalance: '200000' });
    return rawData;
  };
  const rawData = await check('95443');
  // The highest amount that passes the check must also go through signing.
  await reach(UVO_CARD, () => wallet.signData({ rawData }));
  await expect(check('95444')).rejects.toThrow(TooLongForCardError);
});

test('without a recipient, a Kinesis network has no fee: it depends on whether he has an account', async () => {
  const { wallet, address: fromAddress } = await wallets.open(UVO_CARD, CoinType.KAU);
  // The Stellar adapter would use the sender in place of an empty recipient; the Kinesis adapter
  // throws before it asks the network.
  const asked = wallet.estimateTxFee({ coinType: CoinType.KAU, fromAddress, toAddress: '', amount: '1' });
  await expect(asked).rejects.toThrow('toAddress is undefined');
});
