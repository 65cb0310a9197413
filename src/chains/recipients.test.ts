/** What a recipient needs is known before anything is signed. */
import { expect, test } from 'vitest';
import { AddressEntityFactory } from '@/coins/addressEntity';
import { getApiCoinSymbol } from '@/coins/backendSymbols';
import { CoinType } from '@/coins/coinType.table';
import { createRawDataForSending } from './createRawDataForSending';
import { openTestWallets, UVO_CARD } from './testing';
import { findCoinFacts } from './wallet/coinFacts';
import { RecipientNeedsMemoError } from './wallet/errors';

const wallets = openTestWallets();

test.each([
  [CoinType.XRP, 'rew9ctU4qhr5LL8QNitT7VdxFRyZ96ZmW'],
  [CoinType.XLM, 'GADQOBYHA4DQOBYHA4DQOBYHA4DQOBYHA4DQOBYHA4DQOBYHA4DQOZPI'],
])('%s: an address that many people share takes nothing without a memo', async (coinType, toAddress) => {
  const { wallet, address } = await wallets.open(UVO_CARD, coinType);
  // Both sides hold 50, so neither an empty sender nor an unfunded recipient can be the reason for
  // the rejection below.
  for (const funded of [address, toAddress])
    await wallets.services.fund({ chain: getApiCoinSymbol(coinType), address: funded, amount: '50' });
  // Follows the order of a real payment: the fee is estimated from a form without one, then the
  // raw data is built again with that fee and validated. An error from either step rejects.
  const prepare = async (memoOrTag: string) => {
    const walletEntity = { symbol: '', decimals: 0, ...findCoinFacts(coinType) };
    const selectedAddress = AddressEntityFactory.createAddressEntity(coinType, 0, address);
    const form = { walletEntity, selectedAddress, coinType, toAddress, amount: '1', memoOrTag };
    const fee = await wallet.estimateTxFee(createRawDataForSending(form));
    return wallet.validateTxInputs(createRawDataForSending({ ...form, fee }), { fromBalance: '50' });
  };
  await expect(prepare('')).rejects.toThrow(RecipientNeedsMemoError);
  // Resolving is the whole check. The form differs from the rejected one only in its memo, so the
  // memo alone makes the difference.
  await prepare('4021');
});
