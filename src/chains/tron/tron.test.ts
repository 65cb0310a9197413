/** The phone's wallet and a card pay on the simulated chain, where Tron's own library reads what they have signed. */
import { TronWeb } from 'tronweb';
import { expect, test, vi } from 'vitest';
import { getTokenAddress } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import type { SignedPayment } from '@/services/payments/paymentFacts';
import { findChain } from '../chains';
import { HELD_CARD, OLD_HELD_CARD, openTestWallets, PHONE, reach, UVO_CARD } from '../testing';
import { AddressBlacklistedError, type RefusalReason } from '../wallet/errors';
import { TronApiAdapter } from './tronApiAdapter';
import { ResourceCode, TronDataType, type TronFee, type TronRawData } from './tronRawData';
import { PreparedTransactionError } from './tronSigning';
import { TronWebClient } from './tronWebClient';

/**
 * Shared by the tests below, as is the simulated chain. What one payment changes, such as used
 * bandwidth, is there for the next.
 */
const wallets = openTestWallets();

/** Of the published phrase "abandon … about". */
const SENDER = 'TUEZSdKsoDHQMeZwihtdoBiN46zxhGWYdH';
const RECIPIENT = 'TBvJUBXorwBPzqvV38vjDgegj5Eh6g2Tsq';
const { TRX, TRX_USDT } = CoinType;

/**
 * Balances become floating-point numbers, so they are compared to 6 places: a difference must stay
 * below 0.0000005 TRX, which is less than one sun.
 */
const balanceOf = async (cardId: string, coinType: string, address: string) =>
  Number(await (await wallets.open(cardId, coinType)).wallet.getBalance(coinType, address));

// The rows depend on their order, because all of them pay from the same address to the same
// recipient. Moving a row changes the fee it should expect.
test.each([
  ['the phone', PHONE, '1.1'],
  ['a card', UVO_CARD, '0'],
  ['an NFC card', HELD_CARD, '0'],
  // The day's free bandwidth is used up.
  ['an older NFC card', OLD_HELD_CARD, '0.268'],
])('%s pays the amount and the fee that were shown', async (_name, cardId, expectedFee) => {
  const sender = await balanceOf(cardId, TRX, SENDER);
  const recipient = await balanceOf(cardId, TRX, RECIPIENT);
  const { fee, asked } = await wallets.pay(cardId, { coinType: TRX, amount: '12.5', toAddress: RECIPIENT });
  // The first payment makes the recipient's account.
  expect(fee.amount).toBe(expectedFee);
  expect(await balanceOf(cardId, TRX, RECIPIENT)).toBeCloseTo(recipient + 12.5, 6);
  // The sender loses the amount and the fee: with a fee of 0.268 that is 12.768 TRX, while the
  // recipient gets exactly 12.5.
  expect(await balanceOf(cardId, TRX, SENDER)).toBeCloseTo(sender - 12.5 - Number(fee.amount), 6);
  if (cardId === UVO_CARD) expect(asked).toEqual([['12.5 TRX', `to ${RECIPIENT}`]]);
});

test('a refusal is recognised, whatever its words', async () => {
  // The error is matched by name, reason and a part of its message, so the rest of the wording may
  // change.
  const refused = (reason: RefusalReason, words: string) => ({
    name: 'TransactionRefusedError',
    reason,
    message: expect.stringContaining(words),
  });
  const pay = (toAddress: string) => wallets.pay(PHONE, { coinType: TRX, amount: '1', toAddress });
  await expect(pay(SENDER)).rejects.toMatchObject(refused('other', 'to yourself'));
  await expect(pay(getTokenAddress(TRX_USDT))).rejects.toMatchObject(refused('other', 'to a smartContract'));
  // The network has it already, so it has arrived.
  const { signed, txId } = await pay(RECIPIENT);
  const { wallet } = await wallets.open(PHONE, TRX);
  const rawData = { coinType: TRX, fromAddress: SENDER } as TronRawData;
  // Sending the same signed bytes again resolves to the ID of the first sending instead of
  // rejecting.
  expect(await wallet.sendSignedTransaction(rawData, signed)).toBe(txId);
});

// The first row also proves that the chain and its findDoubt exist. With the optional calls below,
// the second row would yield undefined even without them.
test.each([
  [getTokenAddress(TRX_USDT), 'contract'],
  [RECIPIENT, undefined],
])('the network knows of %s: %s', async (address, doubt) => {
  expect(await findChain(TRX)?.findDoubt?.(TRX, address)).toBe(doubt);
});

test('a token whose decimals differ at the node isn’t sent', async () => {
  // The number 8 as a contract returns it: one 32-byte word of 64 hex digits, padded with zeros on
  // the left.
  const constant_result = [(8).toString(16).padStart(64, '0')];
  const answer = { status: 200, body: { result: { result: true }, constant_result } };
  await wallets.services.fail({ path: '/', contains: 'decimals()', ...answer });
  const payment = { coinType: TRX_USDT, amount: '2.5', toAddress: RECIPIENT };
  // The first number is what the app uses, the second what the node has answered. The estimate
  // empties the token cache before it throws, so the planted 8 isn't kept for later payments.
  await expect(wallets.pay(PHONE, payment)).rejects.toThrow('6 here, 8 there');
  // Removes the planted answer, which would otherwise reach the token payments in the tests below.
  await wallets.services.reset();
});

test('a token transfer that its contract would refuse is never signed, and a blocked sender learns why', async () => {
  const payment = { coinType: TRX_USDT, amount: '2.5', toAddress: RECIPIENT };
  // Nothing is planted yet: the simulated contract itself refuses an amount this large.
  await expect(wallets.pay(PHONE, { ...payment, amount: '100000' })).rejects.toThrow('REVERT');
  const answer = (result: object, constant_result: string[]) => ({
    status: 200,
    body: { result, constant_result },
  });
  // The result is true although the call was reverted, so only the message shows the failure.
  const refused = { result: true, message: 'REVERT opcode executed' };
  await wallets.services.fail({ path: '/', contains: 'transfer(address', ...answer(refused, ['']) });
  // A word that ends in 1 means listed. The method name planted next must be spelled as the
  // blacklist checker spells it for this contract, with a capital L.
  const listed = answer({ result: true }, ['1'.padStart(64, '0')]);
  await wallets.services.fail({ path: '/', contains: 'isBlackListed', ...listed });
  await expect(wallets.pay(PHONE, payment)).rejects.toMatchObject(new AddressBlacklistedError('Tether USD'));
  await wallets.services.reset();
});

test.each([
  ['the phone', PHONE],
  ['a card', UVO_CARD],
  ['an NFC card', HELD_CARD],
  ['an older NFC card', OLD_HELD_CARD],
])('%s pays with a token', async (_name, cardId) => {
  // The token balance and the TRX balance are read separately, since the amount is paid in the
  // token and the fee in TRX.
  const before = await balanceOf(cardId, TRX_USDT, RECIPIENT);
  const coins = await balanceOf(cardId, TRX, SENDER);
  const { fee, asked } = await wallets.pay(cardId, {
    coinType: TRX_USDT,
    amount: '2.5',
    toAddress: RECIPIENT,
  });
  expect(await balanceOf(cardId, TRX_USDT, RECIPIENT)).toBeCloseTo(before + 2.5, 6);
  // The contract may take more, and it is said how much at most.
  expect(coins - (await balanceOf(cardId, TRX, SENDER))).toBeCloseTo(Number(fee.expectedAmount), 6);
  // The amount is the fee limit plus the full bandwidth cost, while expectedAmount is the
  // simulated cost that the chain really took above.
  expect(Number(fee.amount)).toBeGreaterThan(Number(fee.expectedAmount));
  if (cardId === UVO_CARD) expect(asked).toEqual([['2.5 USDT', `to ${RECIPIENT}`]]);
});

// The service's transaction is accepted only if it matches the confirmed transfer; one that pays
// another address is rejected.
test.each([
  ['the phone', PHONE],
  ['a card', UVO_CARD],
  ['an NFC card', HELD_CARD],
])('%s signs a transaction prepared by a service if it is what was confirmed', async (_name, cardId) => {
  const { wallet } = await wallets.open(cardId, TRX);
  const draft = { coinType: TRX, index: 0, fromAddress: SENDER, toAddress: RECIPIENT, amount: '3' };
  const transfer = { ...draft, dataType: TronDataType.transfer };
  const fee = (await wallet.estimateTxFee(transfer)) as TronFee;
  const { timestamp, expiration, refBlockBytes: ref_block_bytes, refBlockHash: ref_block_hash } = fee;
  // Uses the block and times of the estimated fee, so that the transaction can differ from the
  // confirmed one only in its recipient. The 3,000,000 sun are the 3 TRX of the draft.
  const prepare = async (to: string) =>
    new TronWeb({ fullHost: 'http://unused' }).transactionBuilder.sendTrx(to, 3_000_000, SENDER, {
      blockHeader: { ref_block_bytes, ref_block_hash, expiration, timestamp },
    });
  const sign = async (fullTransaction: { txID: string }) =>
    reach(cardId, () => wallet.signData({ rawData: { ...transfer, fee, fullTransaction } as TronRawData }));
  const prepared = await prepare(RECIPIENT);
  // The prepared bytes must be found unchanged in the signed transaction.
  expect(await sign(prepared)).toContain(prepared.raw_data_hex);
  await expect(sign(await prepare(WITNESS))).rejects.toThrow(PreparedTransactionError);
});

/**
 * Used in the test above too, which works because test bodies run only after the whole module has
 * been evaluated.
 */
const WITNESS = 'TLyqzVGLV1srkB7dToTAEqgDSfPtXRJZYH';

// Each row gets back the 25 TRX it has frozen, so the next wallet can repeat the steps with the
// same sender.
test.each([
  ['the phone', PHONE],
  ['a card', UVO_CARD],
  ['an NFC card', HELD_CARD],
])('%s stakes, votes, unstakes and withdraws', async (_name, cardId) => {
  const { wallet } = await wallets.open(cardId, TRX);
  // Resolves to the change in the sender's balance with the fee added back. Freezing 25 TRX gives
  // -25 whatever the fee was, and a step that costs only its fee gives 0.
  const send = async (request: Partial<TronRawData>) => {
    const draft = { coinType: TRX, index: 0, fromAddress: SENDER, toAddress: '', amount: '', ...request };
    const rawData = { ...draft, fee: await wallet.estimateTxFee(draft) };
    const signed = await reach(cardId, () => wallet.signData({ rawData }));
    const before = await balanceOf(cardId, TRX, SENDER);
    await wallet.sendSignedTransaction(rawData, signed);
    return (await balanceOf(cardId, TRX, SENDER)) - before + Number(rawData.fee.amount);
  };
  const resourceCode = ResourceCode.ENERGY;
  expect(await send({ dataType: TronDataType.freezeV2, amount: '25', resourceCode })).toBeCloseTo(-25, 6);
  expect(await send({ dataType: TronDataType.vote, toAddress: WITNESS, voteAmount: 25 })).toBeCloseTo(0, 6);
  // Unfreezing returns nothing yet. The TRX arrive with the withdrawal, which is refused until the
  // 14 simulated days have passed.
  expect(await send({ dataType: TronDataType.unfreezeV2, unfreezeAmount: '25', resourceCode })).toBeCloseTo(
    0,
    6,
  );
  await expect(send({ dataType: TronDataType.withdraw })).rejects.toThrow('no unFreeze balance');
  await wallets.services.passDays({ chain: 'TRX', address: SENDER, days: 14 });
  expect(await send({ dataType: TronDataType.withdraw })).toBeCloseTo(25, 6);
  // The amount is left out on purpose, and the error has to name the missing field.
  await expect(send({ dataType: TronDataType.unfreezeV2, resourceCode })).rejects.toThrow('unfreezeAmount');
  await expect(send({ dataType: TronDataType.cancelUnfreeze })).rejects.toThrow('unsupported dataType');
});

// Stakes 130 TRX for bandwidth, so that the sender has staked bandwidth besides the free one.
test('free and staked bandwidth aren’t added: one of them covers a payment, or all its bytes cost TRX', async () => {
  await wallets.services.fund({ chain: 'TRX', address: SENDER, amount: '200' });
  const { wallet } = await wallets.open(PHONE, TRX);
  const stake = {
    ...{ coinType: TRX, index: 0, fromAddress: SENDER, toAddress: '', amount: '130' },
    ...{ dataType: TronDataType.freezeV2, resourceCode: ResourceCode.BANDWIDTH },
  };
  const rawData = { ...stake, fee: await wallet.estimateTxFee(stake) };
  await wallet.sendSignedTransaction(rawData, await wallet.signData({ rawData }));
  // Pays several times because each payment uses up bandwidth, so the source that covers one may
  // not cover the next. The fee shown must match what is taken each time.
  for (const amount of ['1', '2', '3']) {
    const before = await balanceOf(PHONE, TRX, SENDER);
    const { fee } = await wallets.pay(PHONE, { coinType: TRX, amount, toAddress: RECIPIENT });
    const paid = before - (await balanceOf(PHONE, TRX, SENDER));
    expect(paid).toBeCloseTo(Number(amount) + Number(fee.amount), 6);
  }
});

test('an error reported with status 200 is an error', async () => {
  const client = new TronWebClient({ post: async () => ({ Error: 'no database' }) } as never);
  await expect(client.hasTransaction('00')).rejects.toThrow('no database');
  await expect(client.getBalance('T')).rejects.toThrow('no database');
});

// Finding a payment asks both whether the node has the transaction and whether it has failed; one
// response has to answer both.
test('where a payment is, and whether it has failed, is one request, and one that hangs holds up no other', async () => {
  const post = vi.fn(async () => ({ txID: '00', ret: [{ contractRet: 'REVERT' }] }));
  const adapter = new TronApiAdapter(TRX, new TronWebClient({ post } as never));
  const payment = { txId: '00' } as SignedPayment;
  // Only the first request hangs; later ones get the default answer. The first search is therefore
  // started without being awaited.
  post.mockReturnValueOnce(new Promise(() => {}));
  void adapter.findPayment(payment);
  // Both searches use the same ID, so this one would hang too if it waited for the request already
  // under way.
  expect(await adapter.findPayment(payment)).toBe('failed');
  // Two searches make two requests, one each.
  expect(post).toHaveBeenCalledTimes(2);
});
