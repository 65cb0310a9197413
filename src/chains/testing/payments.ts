/** Pays by the road that the screens take. Nothing here needs a test runner: the walk in the phones' script engine pays, too. */
import { AddressEntityFactory } from '@/coins/addressEntity';
import { getMainCoin } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { currentCardActions } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { findChain } from '../chains';
import { createRawDataForSending, type SendingInput } from '../createRawDataForSending';
import { findCoinFacts } from '../wallet/coinFacts';
import { WalletFactory } from '../walletFactory';

/**
 * Optional fields given here are spread last in `pay`, so a caller's own `selectedAddress` or
 * `walletEntity` replaces the one built there.
 */
export type Form = Pick<SendingInput, 'coinType' | 'amount' | 'toAddress'> & Partial<SendingInput>;

/** Runs what needs the keys. */
type Reach = <T>(action: () => Promise<T>) => Promise<T>;

/** Makes the wallet the current one, and gives it its first address. */
export async function openWallet(cardId: string, coinType: CoinType, reach: Reach = action => action()) {
  // The switch happens even if the wallet is already stored, so what follows finds this card as
  // the current one.
  getStore().dispatch(currentCardActions.cardSwitched(cardId));
  const mainCoin = getMainCoin(coinType);
  const wallet = WalletFactory.createWallet(mainCoin, cardId);
  const known = getWalletRepository().findOneByFilter({ cardId, coinType: mainCoin });
  // A stored address is returned without calling `reach`, so the keys are needed only the first
  // time a card opens this main coin.
  if (known?.addresses[0]) return { wallet, address: known.addresses[0].address };
  const address = await reach(async () => {
    const extendedKey = await wallet.getExtendedKey();
    return extendedKey
      ? wallet.getAddressByExtendedKey({ extendedKey, index: 0 })
      : wallet.getAddressBySeed(0, findChain(mainCoin)?.protocols?.[0]);
  });
  // The defaults stand first, so that facts that are found replace them. A coin without facts gets
  // 0 decimals and no symbol.
  const facts = { decimals: 0, symbol: '', ...findCoinFacts(mainCoin, cardId) };
  getWalletRepository().createWallets(cardId, [
    {
      coinType: mainCoin,
      coinName: facts.symbol,
      symbol: facts.symbol,
      decimals: facts.decimals,
      enabled: true,
      extendedKey: '',
      explorerUrl: '',
      addresses: [AddressEntityFactory.createAddressEntity(mainCoin, 0, address)],
    },
  ]);
  return { wallet, address };
}

/** `sign` runs the signature alone. */
export async function pay(cardId: string, form: Form, reach: Reach, sign: Reach = reach) {
  // Opening uses `reach`, while the signature below uses `sign`. The two differ only if the caller
  // passes both.
  const { wallet, address } = await openWallet(cardId, form.coinType, reach);
  const walletEntity = { symbol: '', decimals: 0, ...findCoinFacts(form.coinType, cardId) };
  const selectedAddress = AddressEntityFactory.createAddressEntity(getMainCoin(form.coinType), 0, address);
  const rawData = createRawDataForSending({ walletEntity, selectedAddress, ...form });
  const fee = await wallet.estimateTxFee(rawData);
  // The same completed object is signed, sent and returned, so the fee in the result is the one
  // that was handed over for signing.
  const complete = { ...rawData, fee };
  // The estimate and the broadcast stay outside `sign`, so whatever it wraps or measures covers
  // the signature only.
  const signed = await sign(() => wallet.signData({ rawData: complete }));
  return { txId: await wallet.sendSignedTransaction(complete, signed), rawData: complete, fee, signed };
}
