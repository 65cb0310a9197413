import { useMemo } from 'react';
import { getMainCoin, hasSameKeys } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { useOnboardedCards } from '@/database/cards/cardHooks';
import type { CardV2 } from '@/database/cards/cardV2';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { CoinUtils } from '@/services/coins/coinUtils';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { isSameText } from '@/utils/texts';
import { useContactNetwork, useFindContactAddress } from '../contactCoins';

/** Where the user's own wallets have this address: on this network, if they do. */
function findOwnNetwork(coinType: CoinType, address: string, cards: readonly CardV2[]): CoinType | undefined {
  if (!address) return undefined;
  const networks = getWalletRepository()
    .findCardWalletsByCardIds(
      cards.map(({ cardId }) => cardId),
      { isMainCoin: true },
    )
    .flatMap(({ wallets }) => wallets)
    .filter(({ addresses }) => addresses.some(own => isSameText(own.address, address)))
    .map(wallet => wallet.coinType);
  return networks.find(network => hasSameKeys(network, coinType)) ?? networks[0];
}

/**
 * The warning for an address that belongs to another network: Flare's look like Ethereum's, and Aptos' like Sui's, but each has
 * keys of its own. Other wallets may keep both at the same address, so it is no refusal.
 */
export function useOtherNetworkText(coinType: CoinType, address: string): string | undefined {
  const { t } = useTranslation();
  const cards = useOnboardedCards();
  const own = useMemo(() => findOwnNetwork(coinType, address, cards), [coinType, address, cards]);
  const contact = useFindContactAddress(getMainCoin(coinType), address);
  const saved = useContactNetwork(contact?.coinType ?? '');
  const nameOf = CoinUtils.getNetworkName;
  // An own address stays where it is, whatever it was saved for.
  const known = own ?? contact?.coinType;
  if (!known || hasSameKeys(known, coinType)) return undefined;
  return own
    ? t('receive_des_onlyThisNetwork', { network: nameOf(own) })
    : t('send_des_otherNetwork', { saved: nameOf(saved), network: nameOf(coinType) });
}
