/** The phone's wallet and cards pay on a simulated chain, where Sui's own library reads and verifies what they have signed. */
import { Ed25519Keypair } from '@mysten/sui/keypairs/ed25519';
import { Inputs, Transaction } from '@mysten/sui/transactions';
import { SUI_TYPE_ARG, toBase58 } from '@mysten/sui/utils';
import { getLedger } from 'simulators/services/nodes/ledger';
import { afterEach, expect, test } from 'vitest';
import { getTokenType } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { mapSuiCoinType } from '@/coins/tokenId';
import { MassTooLargeError, UtxoPendingError } from '@/coins/transactionErrors';
import { signedPayments } from '@/services/payments/signedPayments';
import { findChain } from '../chains';
import { HELD_CARDS, openTestWallets, PHONE, UVO_CARD } from '../testing';
import { FromCoinBalanceNotEnoughError } from '../wallet/validation';
import { createSuiGrpcClient } from './library';
import { SoftwareSuiSdkAdapter } from './softwareSuiSdkAdapter';
import { SuiApiAdapter } from './suiApiAdapter';
import type { SuiRawData } from './suiRawData';

/**
 * Shared by all tests below, so what one of them changes has to be undone before the next.
 */
const wallets = openTestWallets();

/** Of the published phrase "abandon … about", as Sui's own library has it. */
const SENDER = '0x5e93a736d04fbb25737aa40bee40171ef79f65fae833749e3c089fe7cc2161f1';
/**
 * 32 bytes of 1f, the length of a Sui address.
 */
const RECIPIENT = `0x${'1f'.repeat(32)}`;
const { SUI } = CoinType;
const USDC = getTokenType(
  SUI,
  '0xdba34672e30cb065b1f93e3ab55318768fd6fef66c15942c9f7cb846e2f900e7::usdc::USDC',
);

/**
 * Reads through the phone's wallet whichever device pays, and in whole coins rather than the
 * smallest unit. The result is a floating-point number, hence toBeCloseTo in the comparisons.
 */
const balanceOf = async (address: string, coinType: string = SUI) =>
  Number(await (await wallets.open(PHONE, SUI)).wallet.getBalance(coinType, address));

// An unclear payment left in signedPayments would steer the next test's choice of coins, or block
// its signing. The promise is returned so that the next test waits for the reset.
afterEach(() => {
  signedPayments.eraseAll();
  return wallets.services.reset();
});

test.each([
  ['the phone', PHONE],
  ['a card', UVO_CARD],
])('%s pays the amount, and no more than the fee that was shown', async (_name, cardId) => {
  // The phone and the card have to give the same address, because the balances below are read at
  // SENDER.
  expect((await wallets.open(cardId, SUI)).address).toBe(SENDER);
  const left = await balanceOf(SENDER);
  const received = await balanceOf(RECIPIENT);
  // More than each of the sender's coins holds.
  const { fee, asked } = await wallets.pay(cardId, { coinType: SUI, amount: '60.25', toAddress: RECIPIENT });
  // Nine digits allow a difference of less than half of the smallest unit of SUI, so the amount
  // has to arrive exactly.
  expect(await balanceOf(RECIPIENT)).toBeCloseTo(received + 60.25, 9);
  // What has left the sender beyond the amount is the fee really charged. The one shown is the gas
  // budget, an upper limit, so the cost may be lower but not higher.
  const cost = left - (await balanceOf(SENDER)) - 60.25;
  expect(cost).toBeGreaterThan(0);
  expect(cost).toBeLessThanOrEqual(Number(fee.amount));
  // Only this card's run compares what the holder was asked to confirm: the amount with its
  // symbol, then the full recipient.
  if (cardId === UVO_CARD) expect(asked).toEqual([['60.25 SUI', `to ${RECIPIENT}`]]);
});

test.each([
  ['the phone', PHONE],
  ['a card', UVO_CARD],
])('%s pays with a token', async (_name, cardId) => {
  const left = await balanceOf(SENDER, USDC);
  const received = await balanceOf(RECIPIENT, USDC);
  const { asked } = await wallets.pay(cardId, { coinType: USDC, amount: '42.5', toAddress: RECIPIENT });
  expect(await balanceOf(RECIPIENT, USDC)).toBeCloseTo(received + 42.5, 6);
  // The tokens fall by exactly the amount, since the fee is paid in SUI.
  expect(await balanceOf(SENDER, USDC)).toBeCloseTo(left - 42.5, 6);
  if (cardId === UVO_CARD) expect(asked).toEqual([['42.5 USDC', `to ${RECIPIENT}`]]);
});

// One payment of SUI and one of a token for each card, as the two kinds of transaction are built
// differently.
test.each(HELD_CARDS)('an NFC card whose firmware signs %s pays', async (_name, cardId) => {
  const coins = await balanceOf(RECIPIENT);
  const tokens = await balanceOf(RECIPIENT, USDC);
  await wallets.pay(cardId, { coinType: SUI, amount: '0.5', toAddress: RECIPIENT });
  await wallets.pay(cardId, { coinType: USDC, amount: '3', toAddress: RECIPIENT });
  expect(await balanceOf(RECIPIENT)).toBeCloseTo(coins + 0.5, 9);
  expect(await balanceOf(RECIPIENT, USDC)).toBeCloseTo(tokens + 3, 6);
});

/**
 * Gives a payment of 0.5 SUI with its fee already estimated, as it stands when the user confirms.
 * Fields in the request replace the defaults before the estimate. Each call of sign starts from
 * this same raw data, so a test can change the chain in between and see how signing reacts.
 */
async function prepare(request: Partial<SuiRawData> = {}) {
  const { wallet } = await wallets.open(PHONE, SUI);
  const draft = {
    coinType: SUI,
    index: 0,
    fromAddress: SENDER,
    toAddress: RECIPIENT,
    amount: '0.5',
    ...request,
  };
  const rawData: SuiRawData = { ...draft, fee: await wallet.estimateTxFee(draft) };
  return { wallet, rawData, sign: () => wallet.signData({ rawData }) };
}

test('payments from the address balance are told apart by their coins', async () => {
  const { rawData } = await prepare();
  // Has the shape by which the adapter knows a reservation: filling from index 12 leaves 12 zero
  // bytes and 20 bytes "ac".
  const reservation = {
    objectId: `0x${'ab'.repeat(32)}`,
    version: '0',
    digest: toBase58(new Uint8Array(32).fill(0xac, 12)),
  };
  // Signs the same payment with the given entries in front of its coins, and returns the place
  // that is read back from the signed bytes.
  const placeWith = async (...more: (typeof reservation)[]) => {
    const fee = { ...rawData.fee, payment: [...more, ...(rawData.fee?.payment ?? [])] };
    const signed = await new SoftwareSuiSdkAdapter().signData({ rawData: { ...rawData, fee } });
    return (await new SuiApiAdapter().readSignedData(rawData, signed)).sequence;
  };
  // With the reservation in front, the place still has to come from the first real coin.
  // Otherwise, all payments that draw on the address balance would seem to share one place.
  expect(await placeWith(reservation)).toBe(await placeWith());
});

/**
 * Failures are set for this call alone, so estimates and look-ups still get their answers.
 */
const EXECUTE = '/nodes/sui/sui.rpc.v2.TransactionExecutionService/ExecuteTransaction';

test('the phone signs with the key of the paying address', async () => {
  const { wallet, rawData } = await prepare();
  // The sender is the address of index 0, so the key of index 1 doesn't belong to it.
  const signing = wallet.signData({ rawData: { ...rawData, index: 1 } });
  await expect(signing).rejects.toMatchObject({ name: 'FromAddressMismatchError' });
});

test('a payment whose reply is lost arrives once', async () => {
  const { wallet, rawData, sign } = await prepare();
  const received = await balanceOf(RECIPIENT);
  const signed = await sign();
  // The node executes the transaction, but its answer is dropped. The wallet has to find the
  // payment by the digest it can work out from the signed bytes.
  await wallets.services.fail({ path: EXECUTE, dropAnswer: true, times: 1 });
  const txId = await wallet.sendSignedTransaction(rawData, signed);
  expect(txId).toBe(await wallet.getTransactionId(rawData, signed));
  // Sending the same bytes again gives the same ID and moves nothing: the recipient gains 0.5, not
  // 1.
  await expect(wallet.sendSignedTransaction(rawData, signed)).resolves.toBe(txId);
  expect(await balanceOf(RECIPIENT)).toBeCloseTo(received + 0.5, 9);
});

test('a payment that never reached the network shares a coin object with the next: only one arrives', async () => {
  const { wallet, rawData, sign } = await prepare();
  const received = await balanceOf(RECIPIENT);
  const lost = await sign();
  // Unlike a dropped answer, this status means that nothing was executed. The wallet can't tell
  // the difference, so the payment remains unclear.
  await wallets.services.fail({ path: EXECUTE, status: 502, times: 1 });
  await expect(wallet.sendSignedTransaction(rawData, lost)).rejects.toThrow();
  expect(await wallet.findEarlierPayments(rawData)).toMatchObject([{ recipient: RECIPIENT }]);
  // The node would rather spend what has come since.
  await wallets.services.fund({ chain: 'SUI', address: SENDER, amount: '1' });
  // The unclear payment's coin has to be spent here although a newer one would do, or both
  // payments could arrive.
  await wallets.pay(PHONE, { coinType: SUI, amount: '0.2', toAddress: RECIPIENT });
  // The coin object now has a newer version than the one named in the lost transaction, which can
  // therefore no longer be executed.
  await expect(wallet.sendSignedTransaction(rawData, lost)).rejects.toThrow('needs to be rebuilt');
  // Only the second payment counts: 0.2 has arrived, not 0.7.
  expect(await balanceOf(RECIPIENT)).toBeCloseTo(received + 0.2, 9);
});

test('no second payment while the first may still arrive', async () => {
  const { wallet, rawData, sign } = await prepare();
  // Both are signed before either is sent, so they name the same version of the coin.
  const [lost, other] = [await sign(), await wallet.signData({ rawData: { ...rawData, amount: '0.3' } })];
  await wallets.services.fail({ path: EXECUTE, status: 502, times: 1 });
  await expect(wallet.sendSignedTransaction(rawData, lost)).rejects.toThrow();
  // Another phone has spent the same coin.
  await new SuiApiAdapter().sendTransaction(rawData, other);
  // The lost payment's coin is no longer listed, so a new payment can't share it and couldn't rule
  // out that both arrive. Signing has to refuse.
  await expect(sign()).rejects.toBeInstanceOf(UtxoPendingError);
});

test('coin objects are chosen when signing, at the fee that was shown', async () => {
  const { wallet, rawData, sign } = await prepare();
  // Changes the coin objects after the estimate, so those stored in rawData are out of date by the
  // time sign runs.
  await wallets.pay(PHONE, { coinType: SUI, amount: '0.1', toAddress: RECIPIENT });
  const received = await balanceOf(RECIPIENT);
  await wallet.sendSignedTransaction(rawData, await sign());
  expect(await balanceOf(RECIPIENT)).toBeCloseTo(received + 0.5, 9);
});

test('nothing is signed once the coins are gone', async () => {
  // Leaves 1 SUI for the fee, which is enough at this moment. The payment of 2 SUI that follows
  // makes the amount itself unaffordable.
  const { sign } = await prepare({ amount: String((await balanceOf(SENDER)) - 1) });
  await wallets.pay(PHONE, { coinType: SUI, amount: '2', toAddress: RECIPIENT });
  await expect(sign()).rejects.toBeInstanceOf(UtxoPendingError);
});

test('nothing is signed once the tokens are gone', async () => {
  const amount = String(await balanceOf(SENDER, USDC));
  // Spends the whole token balance, then the same raw data is signed once more. The fee in SUI
  // could still be paid, so it is the token funding that fails.
  const { rawData } = await wallets.pay(PHONE, { coinType: USDC, amount, toAddress: RECIPIENT });
  const { wallet } = await wallets.open(PHONE, USDC);
  await expect(wallet.signData({ rawData })).rejects.toBeInstanceOf(UtxoPendingError);
});

test.each([
  ['more SUI than there is', { amount: '5000' }],
  ['no SUI for the fee', { fromAddress: `0x${'2e'.repeat(32)}` }],
])('%s: the form says it, and nothing can be signed', async (_name, request) => {
  const { wallet, rawData, sign } = await prepare(request);
  const fromBalance = await wallet.getBalance(SUI, rawData.fromAddress);
  // A fee is shown even when it can't be paid, so that the form has a figure to display.
  expect(Number(rawData.fee?.amount)).toBeGreaterThan(0.001);
  await expect(wallet.validateTxInputs(rawData, { fromBalance })).rejects.toBeInstanceOf(
    FromCoinBalanceNotEnoughError,
  );
  // The second barrier, for callers that skip the validation: a fallback fee names no coins to pay
  // with.
  await expect(sign()).rejects.toThrow('fallback fee cannot be signed');
});

test('"Max" leaves only the unused part of the fee', async () => {
  // With isMax, an amount of 0 means that it isn't known yet. It follows from the fee, which has
  // to be estimated first.
  const { wallet, rawData } = await prepare({ amount: '0', isMax: true });
  const fromBalance = await wallet.getBalance(SUI, SENDER);
  const received = await balanceOf(RECIPIENT);
  const all = { ...rawData, amount: await wallet.estimateMaxAmount(rawData, { fromBalance }) };
  await wallet.validateTxInputs(all, { fromBalance });
  await wallet.sendSignedTransaction(all, await wallet.signData({ rawData: all }));
  expect(await balanceOf(RECIPIENT)).toBeCloseTo(received + Number(all.amount), 9);
  // The budget was held back in full but only partly used, so what stays is less than the fee
  // shown.
  expect(await balanceOf(SENDER)).toBeLessThan(Number(rawData.fee?.amount));
});

test('more than 256 coins: "Max" takes the largest, and the next one the rest', async () => {
  const received = await balanceOf(RECIPIENT);
  const ledger = getLedger('SUI');
  ledger.fund(SENDER, '100');
  await leaveCoinObjects(SUI);
  for (let count = 0; count < 140; count += 1) ledger.fund(SENDER, '1');
  const { wallet } = await wallets.open(PHONE, SUI);
  const all = await balanceOf(SENDER);
  // At least 2 SUI remain for the fee, so the money suffices and only the number of coins stands
  // in the way. The error is returned as a value to check its class below.
  const tooMuch = await prepare({ amount: String(Math.floor(all - 2)) }).catch(error => error);
  expect(tooMuch).toBeInstanceOf(MassTooLargeError);
  // The first round can't take all coins and marks its fee as a part. The second finds few enough,
  // and the mark is absent rather than false.
  for (const isPart of [true, undefined]) {
    const { rawData } = await prepare({ amount: '0', isMax: true });
    expect(rawData.fee?.isPart).toBe(isPart);
    const fromBalance = await wallet.getBalance(SUI, SENDER);
    const most = { ...rawData, amount: await wallet.estimateMaxAmount(rawData, { fromBalance }) };
    await wallet.validateTxInputs(most, { fromBalance });
    await wallet.sendSignedTransaction(most, await wallet.signData({ rawData: most }));
    expect(await balanceOf(SENDER)).toBeLessThan(15);
  }
  // One digit allows a difference of less than 0.05 SUI, which leaves room for the fees of both
  // rounds.
  expect(await balanceOf(RECIPIENT)).toBeCloseTo(received + all, 1);
});

/** Moves money to the address itself, as other wallets pay. The last coin object of SUI pays for that, and stays. */
async function leaveCoinObjects(coinType: string): Promise<void> {
  const client = createSuiGrpcClient();
  const transaction = new Transaction();
  transaction.setSender(SENDER);
  const type = coinType === SUI ? SUI_TYPE_ARG : mapSuiCoinType(coinType);
  const { objects } = await client.listCoins({ owner: SENDER, coinType: type });
  // The first SUI coin is left out because a coin that pays for gas can't also be an input of its
  // own. Tokens don't pay for gas, so all of those listed are moved.
  for (const coin of objects.slice(coinType === SUI ? 1 : 0))
    transaction.moveCall({
      target: '0x2::coin::send_funds',
      typeArguments: [type],
      arguments: [transaction.object(Inputs.ObjectRef(coin)), transaction.pure.address(SENDER)],
    });
  const bytes = await transaction.build({ client });
  // Index 0 is the key of SENDER, who both owns the coins and pays for the move.
  const { secretKey } = await new SoftwareSuiSdkAdapter().getKeyPair(0);
  const { signature } = await Ed25519Keypair.fromSecretKey(secretKey).signTransaction(bytes);
  await client.executeTransaction({ transaction: bytes, signatures: [signature] });
}

test.each([
  ['the phone', PHONE],
  ['a card', UVO_CARD],
])('%s pays with what lies at the address itself, outside of coin objects', async (_name, cardId) => {
  await wallets.open(PHONE, SUI);
  await wallets.services.fund({ chain: 'SUI', address: SENDER, amount: '20' });
  await wallets.services.fund({ chain: 'SUI', address: SENDER, amount: '20', tokenId: mapSuiCoinType(USDC) });
  await leaveCoinObjects(USDC);
  await leaveCoinObjects(SUI);
  const [coins, tokens] = [await balanceOf(RECIPIENT), await balanceOf(RECIPIENT, USDC)];
  // The second round has to work with what the first has left behind. Together they pay 2 × 0.5 =
  // 1 SUI and 2 × 2.5 = 5 USDC.
  for (let round = 0; round < 2; round++) {
    await wallets.pay(cardId, { coinType: SUI, amount: '0.5', toAddress: RECIPIENT });
    await wallets.pay(cardId, { coinType: USDC, amount: '2.5', toAddress: RECIPIENT });
  }
  expect(await balanceOf(RECIPIENT)).toBeCloseTo(coins + 1, 9);
  expect(await balanceOf(RECIPIENT, USDC)).toBeCloseTo(tokens + 5, 6);
});

test('a payment that may still arrive shares its coin with the next, which also takes what lies at the address', async () => {
  // Comes before the funding, so that the new 1 SUI stays a coin object beside the balance of the
  // address.
  await leaveCoinObjects(SUI);
  await wallets.services.fund({ chain: 'SUI', address: SENDER, amount: '1' });
  const { wallet, rawData, sign } = await prepare();
  const received = await balanceOf(RECIPIENT);
  const lost = await sign();
  await wallets.services.fail({ path: EXECUTE, status: 502, times: 1 });
  await expect(wallet.sendSignedTransaction(rawData, lost)).rejects.toThrow();
  // 5 SUI is more than the coin funded above holds, so sharing the unclear payment's coin isn't
  // enough by itself.
  await wallets.pay(PHONE, { coinType: SUI, amount: '5', toAddress: RECIPIENT });
  await expect(wallet.sendSignedTransaction(rawData, lost)).rejects.toThrow('needs to be rebuilt');
  expect(await balanceOf(RECIPIENT)).toBeCloseTo(received + 5, 9);
});

test('a token’s package and a coin are no usual recipients', async () => {
  await wallets.services.fund({ chain: 'SUI', address: SENDER, amount: '1' });
  const { objects } = await createSuiGrpcClient().listCoins({ owner: SENDER });
  // In the order of the results below: the token's package, which is the part of its type before
  // "::", a coin object, and two ordinary addresses.
  const ids = [mapSuiCoinType(USDC).split('::')[0], objects[0]?.objectId, SENDER, RECIPIENT];
  const found = await Promise.all(ids.map((id = '') => findChain(SUI)?.findDoubt?.(SUI, id)));
  expect(found).toEqual(['contract', 'contract', undefined, undefined]);
});
