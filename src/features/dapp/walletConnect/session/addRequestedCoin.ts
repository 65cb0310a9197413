import { deriveAddresses } from '@/chains/deriveNewAddress';
import type { RawData } from '@/chains/wallet/rawData';
import { getChainIdByCoinType } from '@/coins/evmChains';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { callAddCoins } from '@/features/coinRecovery/addCoins';
import { DappRequestRejectedError } from '@/features/requests/foreignRequest';
import { createSigner } from '@/features/sign/createSigner';

/**
 * Connected dApps can use chains whose coin isn't in the wallet. Their first request there adds it, with the address that
 * signs: the M card finds its key by it. It stays hidden until the user signs there.
 */
export async function addRequestedCoin(rawData: RawData): Promise<void> {
  const { coinType, fromAddress: address, index = 0 } = rawData;
  const { cardId } = createSigner(coinType, rawData);
  const repository = getWalletRepository();
  if (repository.findOneAddressByFilter({ cardId, coinType, address })) return;
  // Perhaps as a network of the user's own, which the official one replaces.
  const isInSight = repository
    .queryWalletsByFilter({ cardId, walletEnabled: true })
    .some(own => getChainIdByCoinType(own.coinType) === getChainIdByCoinType(coinType));
  if (!(await callAddCoins([coinType], undefined, { cardId, isQuiet: true })))
    throw new DappRequestRejectedError();
  const wallet = repository.findOneByFilter({ cardId, coinType });
  if (!wallet) return;
  if (!isInSight) repository.updateEnabled(wallet.walletId, false);
  const missing = await deriveAddresses(cardId, wallet, wallet.addresses.length, index + 1);
  repository.createAddressesForSameNetwork(wallet.walletId, ...missing);
}
