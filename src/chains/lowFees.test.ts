/** Nodes refuse a fee that is too low, each in its own words: people are told that it was the fee. */
import { expect, test } from 'vitest';
import { AddressEntityFactory } from '@/coins/addressEntity';
import { getApiCoinSymbol } from '@/coins/backendSymbols';
import { CoinType } from '@/coins/coinType.table';
import { createRawDataForSending } from './createRawDataForSending';
import { openTestWallets, PHONE, reach, UVO_CARD } from './testing';
import { findCoinFacts } from './wallet/coinFacts';

const wallets = openTestWallets();

// The last column replaces parts of the estimated fee: gas prices on ETH, the amount elsewhere.
// Each figure is meant to be below what the node accepts, yet well formed, so that it is the node
// that answers.
test.each<[keyof typeof CoinType, string, string, object]>([
  [
    'ETH',
    PHONE,
    '0x70997970C51812dc3A010C7d01b50e0d17dc79C8',
    { maxFeePerGas: '9', maxPriorityFeePerGas: '9' },
  ],
  ['DOGE', PHONE, 'DH5yaieqoZN36fDVciNyRueRGvGLR3mr7L', { amount: '0.000003' }],
  ['LUNA', UVO_CARD, 'terra1fl48vsnmsdzcv85q5d2q4z5ajdha8yu3nln0mh', { amount: '0.000009' }],
  ['XLM', UVO_CARD, 'GB3JDWCQJCWMJ3IILWIGDTQJJC5567PGVEVXSCVPEQOTDN64VJBDQBYX', { amount: '0.000009' }],
  ['APTOS', UVO_CARD, `0x${'5e'.repeat(32)}`, { amount: '0.00002' }],
])('a fee that is too low for %s', async (coin, cardId, toAddress, chosen) => {
  const coinType = CoinType[coin];
  const { wallet, address } = await wallets.open(cardId, coinType);
  await wallets.services.fund({ chain: getApiCoinSymbol(coinType), address, amount: '50' });
  const form = createRawDataForSending({
    walletEntity: { symbol: '', decimals: 0, ...findCoinFacts(coinType, cardId) },
    selectedAddress: AddressEntityFactory.createAddressEntity(coinType, 0, address),
    coinType,
    toAddress,
    amount: '5',
  });
  // Spread last, the chosen figures win over the estimate, whose other fields stay as they are.
  const rawData = { ...form, fee: { ...(await wallet.estimateTxFee(form)), ...chosen } };
  // Signing has to succeed with the low fee; the refusal is expected only from sending.
  const signed = await reach(cardId, () => wallet.signData({ rawData }));
  // All five refusals have to end up as this one reason.
  await expect(wallet.sendSignedTransaction(rawData, signed)).rejects.toMatchObject({ reason: 'fee' });
});
