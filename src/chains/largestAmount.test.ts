/** "Max" on each chain: all goes out, but for what the chain makes an account keep. */
import { expect, test } from 'vitest';
import { AddressEntityFactory } from '@/coins/addressEntity';
import { getApiCoinSymbol } from '@/coins/backendSymbols';
import { CoinType } from '@/coins/coinType.table';
import { createRawDataForSending } from './createRawDataForSending';
import { openTestWallets, PHONE, UVO_CARD } from './testing';
import { findCoinFacts } from './wallet/coinFacts';

const wallets = openTestWallets();

test.each<[keyof typeof CoinType, string, string, string]>([
  ['TRX', PHONE, 'TBvJUBXorwBPzqvV38vjDgegj5Eh6g2Tsq', '0'],
  ['XRP', PHONE, 'r3AgF9mMBFtaLhKcg96weMhbbEFLZ3mx17', '1.2'],
  ['DOT', UVO_CARD, '15oF4uVJwmo4TdGW7VfQxNLavjCXviqxT9S1MgbjMNHr6Sp5', '0.01'],
  ['KSM', UVO_CARD, 'HNZata7iMYWmk5RvZRTiAsSDhV8366zq2YGb3tLH5Upf74F', '0.000003333333'],
  ['ATOM', UVO_CARD, 'cosmos1fl48vsnmsdzcv85q5d2q4z5ajdha8yu34mf0eh', '0'],
  ['XLM', UVO_CARD, 'GB3JDWCQJCWMJ3IILWIGDTQJJC5567PGVEVXSCVPEQOTDN64VJBDQBYX', '1'],
  // Takes a share of what is sent.
  ['KAU', UVO_CARD, 'GB3JDWCQJCWMJ3IILWIGDTQJJC5567PGVEVXSCVPEQOTDN64VJBDQBYX', '0.02'],
  ['ICX', UVO_CARD, 'hx0000000000000000000000000000000000000001', '0'],
])('"Max" of %s', async (coin, cardId, toAddress, left) => {
  const coinType = CoinType[coin];
  const { wallet, address } = await wallets.open(cardId, coinType);
  for (const funded of [address, toAddress])
    await wallets.services.fund({ chain: getApiCoinSymbol(coinType), address: funded, amount: '50' });
  // What some chains give away each day is used up by these.
  for (const amount of ['1', '2']) await wallets.pay(cardId, { coinType, amount, toAddress });

  const form = {
    walletEntity: { symbol: '', decimals: 0, ...findCoinFacts(coinType) },
    selectedAddress: AddressEntityFactory.createAddressEntity(coinType, 0, address),
    coinType,
    toAddress,
    isMax: true,
  };
  const fromBalance = await wallet.getBalance(coinType, address);
  const everything = createRawDataForSending({ ...form, amount: '0' });
  const fee = await wallet.estimateTxFee(everything);
  const amount = await wallet.estimateMaxAmount({ ...everything, fee }, { fromBalance });
  const rawData = createRawDataForSending({ ...form, amount, fee });
  await wallet.validateTxInputs(rawData, { fromBalance });
  await wallet.sendSignedTransaction(rawData, await wallet.signData({ rawData }));
  expect(await wallet.getBalance(coinType, address)).toBe(left);
});
