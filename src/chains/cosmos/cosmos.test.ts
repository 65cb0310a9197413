/** A card pays on the chains of the family, whose own messages read what it has signed. */

import { expect, test } from 'vitest';
import { getMainCoin, getTokenType } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { signedPayments } from '@/services/payments/signedPayments';
import { canSend } from '@/services/wallets/canHold';
import { getQDFlowTypeByCardId, QDFlowType } from '@/utils/cardId';
import { HELD_CARD, OLD_HELD_CARD, openTestWallets, reach, UVO_CARD } from '../testing';
import { CosmosDataType, type CosmosRawData } from './cosmosRawData';

/**
 * The tests share these wallets, so they compare balances before and after instead of expecting
 * totals.
 */
const wallets = openTestWallets();

/**
 * The three addresses hold the same account bytes; they differ in the prefix and in the checksum,
 * the last six characters.
 */
const COSMOS = 'cosmos1fl48vsnmsdzcv85q5d2q4z5ajdha8yu34mf0eh';
const CRYPTO_ORG = 'cro1fl48vsnmsdzcv85q5d2q4z5ajdha8yu3dqpk9x';
const TERRA = 'terra1fl48vsnmsdzcv85q5d2q4z5ajdha8yu3nln0mh';
const { ATOM, CROORG, LUNA, LUNC } = CoinType;

// The sixth value is the fee with a memo, the seventh the fee for paying 1 without one, given
// where the tax makes the fee depend on the amount. For 1 LUNC, 5.358675 is 5.353425, the untaxed
// fee of the row below, plus 0.00525, which is the tax of 0.005 with 5 % on top.
test.each([
  [ATOM, 'ATOM', 'ATOM', COSMOS, '12.5', '0.004725'],
  [CROORG, 'CRO_ORG', 'CRO', CRYPTO_ORG, '12.5', '0.000095'],
  [LUNA, 'TERRA_2', 'LUNA', TERRA, '12.5', '0.002835'],
  // More of the smallest unit than a floating-point number can hold. The fee includes the chain's tax of 0.5 %.
  [LUNC, 'TERRA', 'LUNC', TERRA, '9007199254.740993', '47287801.440814', '5.358675'],
  [getTokenType(LUNC, 'krw'), 'TERRA', 'KRTC', TERRA, '2.5', '5.353425'],
])(
  '%s: the amount, the fee and the memo that were shown',
  async (coinType, chain, symbol, toAddress, amount, cost, costOfOne = cost) => {
    for (const cardId of [UVO_CARD, HELD_CARD, OLD_HELD_CARD]) {
      const { wallet, address } = await wallets.open(cardId, coinType);
      // Skips the stablecoin on NFC cards, whose refusal has a test of its own below.
      if (!canSend(coinType, getQDFlowTypeByCardId(cardId))) continue;
      // Covers the largest case: 9007199254.740993 and its fee of 47287801.440814, then 1 and its
      // fee, together about 9054487063.
      await wallets.services.fund({ chain, address, amount: '9107199300' });
      const tokenId = coinType.split(':')[1];
      if (tokenId) await wallets.services.fund({ chain, tokenId, address, amount });
      const coins = await wallet.getBalance(getMainCoin(coinType), address);
      const received = Number(await wallet.getBalance(coinType, toAddress));
      for (const memoOrTag of ['4021', '']) {
        // The sender got just enough of the token for the first payment, so there is nothing left
        // for a second one.
        if (tokenId && !memoOrTag) continue;
        // The round without a memo pays 1, so the expected fee and the amount on the card change
        // with it.
        const sent = memoOrTag ? amount : '1';
        const { fee, asked } = await wallets.pay(cardId, { coinType, amount: sent, toAddress, memoOrTag });
        expect(fee.amount).toBe(memoOrTag ? cost : costOfOne);
        // The prompts are compared for the Uvo card alone. Without a memo, the list must have no
        // memo line at all.
        if (cardId !== UVO_CARD) continue;
        expect(asked).toEqual([
          [`${sent} ${symbol}`, `to ${toAddress}`, ...(memoOrTag ? ['memo 4021'] : [])],
        ]);
      }
      // The main coin pays the fee, so its balance must change even when a token was sent.
      expect(coins).not.toBe(await wallet.getBalance(getMainCoin(coinType), address));
      // For coins both payments arrive in full, 12.5 + 1 = 13.5. Of the token 2.5 * 0.995 = 2.4875
      // arrives.
      expect(Number(await wallet.getBalance(coinType, toAddress)) - received).toBeCloseTo(
        // Its fee is paid in another coin, so the tax is taken from the payment.
        tokenId ? Number(amount) * 0.995 : Number(amount) + 1,
        5,
      );
    }
  },
);

test('Terra Classic’s tax is part of the fee, which can’t be lowered below it', async () => {
  const { wallet, address } = await wallets.open(UVO_CARD, LUNC);
  await wallets.services.fund({ chain: 'TERRA', address, amount: '50000' });
  const form = { coinType: LUNC, fromAddress: address, toAddress: TERRA, amount: '40000', index: 0 };
  // The lowest fee that the estimate allows, which is set for LUNC.
  const { leastAmount = '' } = await wallet.estimateTxFee(form);
  // Replaces just the amount of a fresh estimate, so gas and account data stay valid, and returns
  // what the recipient gained.
  const pay = async (amount: string) => {
    const rawData = { ...form, fee: { ...(await wallet.estimateTxFee(form)), amount } };
    const before = Number(await wallet.getBalance(LUNC, TERRA));
    await wallet.sendSignedTransaction(rawData, await wallet.signData({ rawData }));
    return Number(await wallet.getBalance(LUNC, TERRA)) - before;
  };
  // If the lowest fee didn't cover the whole tax, less than 40000 would arrive.
  expect(await pay(leastAmount)).toBeCloseTo(40000, 4);
});

test('an NFC card can’t pay with a stablecoin, which is known before the form opens', async () => {
  const krw = getTokenType(LUNC, 'krw');
  await wallets.open(HELD_CARD, LUNC);
  // The answer needs just the coin and the flow, so it can be given without a card.
  expect([krw, LUNC].map(coinType => canSend(coinType, QDFlowType.QDRFlow))).toEqual([false, true]);
  // Paying anyway must still fail: the signer refuses the coin itself and doesn't rely on the
  // check above.
  await expect(wallets.pay(HELD_CARD, { coinType: krw, amount: '1', toAddress: TERRA })).rejects.toThrow(
    'stable coin LUNC:krw is not supported',
  );
});

/**
 * The same bytes as in the account addresses, with the prefix of validators.
 */
const VALIDATOR = 'cosmosvaloper1fl48vsnmsdzcv85q5d2q4z5ajdha8yu3s0a64y';

test.each([
  ['a card', UVO_CARD],
  ['an NFC card', HELD_CARD],
])('%s stakes, takes the reward, and unstakes', async (_name, cardId) => {
  const { wallet, address: fromAddress } = await wallets.open(cardId, ATOM);
  await wallets.services.fund({ chain: 'ATOM', address: fromAddress, amount: '50' });
  const balance = async () => Number(await wallet.getBalance(ATOM, fromAddress));
  // Returns the change of the balance with the fee added back, so what remains is the effect of
  // the request itself. Staking 25 therefore gives -25, whatever the fee was.
  const send = async (request: Partial<CosmosRawData>) => {
    const draft = { coinType: ATOM, index: 0, fromAddress, toAddress: VALIDATOR, amount: '', ...request };
    const rawData = { ...draft, fee: await wallet.estimateTxFee(draft) };
    const signed = await reach(cardId, () => wallet.signData({ rawData }));
    const before = await balance();
    const txId = await wallet.sendSignedTransaction(rawData, signed);
    if (request.dataType === CosmosDataType.withdraw) {
      // If the application ends before a page has said so, nobody reads that a payment went through.
      signedPayments.leaveToNext(txId);
      expect(await wallet.findEarlierPayments(rawData)).toEqual([]);
    }
    return (await balance()) - before + Number(rawData.fee.amount);
  };
  // The order matters: the 25 coins have to be staked before they can be unstaked. The reward of
  // 0.5 isn't credited in this test, so withdrawing it changes nothing but the fee.
  expect(await send({ dataType: CosmosDataType.delegate, amount: '25' })).toBeCloseTo(-25, 4);
  expect(await send({ dataType: CosmosDataType.withdraw, withdrawAmount: '0.5' })).toBeCloseTo(0, 4);
  expect(await send({ dataType: CosmosDataType.undelegate, unbondingAmount: '25' })).toBeCloseTo(25, 4);
});
