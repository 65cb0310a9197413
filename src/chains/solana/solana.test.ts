/** The phone's wallet and cards pay on a simulated chain, where Solana's own runtime judges and does what they have signed. */
import { expect, test } from 'vitest';
import { getTokenType } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { openTestWallets, PHONE, UVO_CARD } from '../testing';

const wallets = openTestWallets();

/** Of the published phrase "abandon … about". */
const SENDER = 'HAgk14JpMQLgt6rVgv7cBQFJWFto5Dqxi472uT3DKpqk';
const RECIPIENT = 'GjJyeC1r2RgkuoCWMyPYkCWSGSGLcz266EaAkLA27AhL';
const { SOL } = CoinType;
const USDC = getTokenType(SOL, 'EPjFWdd5AufqSSqeM2qN1xzybapC8G4wEGGkZwyTDt1v');

const balanceOf = async (cardId: string, coinType: string, address: string) =>
  Number(await (await wallets.open(cardId, coinType)).wallet.getBalance(coinType, address));

test.each([
  ['the phone', PHONE],
  ['a card', UVO_CARD],
])('%s pays the amount and the fee that were shown', async (_name, cardId) => {
  expect((await wallets.open(cardId, SOL)).address).toBe(SENDER);
  const sender = await balanceOf(cardId, SOL, SENDER);
  const recipient = await balanceOf(cardId, SOL, RECIPIENT);
  const { fee, asked } = await wallets.pay(cardId, { coinType: SOL, amount: '1.25', toAddress: RECIPIENT });
  expect(fee.amount).toBe('0.000029');
  expect(await balanceOf(cardId, SOL, RECIPIENT)).toBeCloseTo(recipient + 1.25, 9);
  expect(await balanceOf(cardId, SOL, SENDER)).toBeCloseTo(sender - 1.25 - 0.000029, 9);
  if (cardId === UVO_CARD) expect(asked).toEqual([['1.25 SOL', `to ${RECIPIENT}`]]);
});

test.each([
  // The first payment makes the recipient's account for the token.
  ['the phone', PHONE, '0.00151744'],
  ['a card', UVO_CARD, '0.000029'],
])('%s pays with a token', async (_name, cardId, expectedFee) => {
  const recipient = await balanceOf(cardId, USDC, RECIPIENT);
  const coins = await balanceOf(cardId, SOL, SENDER);
  const { fee, asked } = await wallets.pay(cardId, { coinType: USDC, amount: '2.5', toAddress: RECIPIENT });
  expect(fee.amount).toBe(expectedFee);
  expect(await balanceOf(cardId, USDC, RECIPIENT)).toBeCloseTo(recipient + 2.5, 6);
  expect(coins - (await balanceOf(cardId, SOL, SENDER))).toBeCloseTo(Number(fee.amount), 9);
  if (cardId === UVO_CARD) expect(asked).toEqual([['2.5 USDC', expect.stringMatching(/^to /)]]);
});
