/*
 * Works out which page actions to offer for one coin and address, and where each of them
 * navigates. The capability checks run on each render, and their results choose between a handler
 * and undefined, so a page can read one value both to decide on a button and to handle its press.
 * Exchange and purchase build on the ability to hold the coin, while signing depends on the main
 * coin alone.
 */
import { useMemo } from 'react';
import type { AddressEntity } from '@/coins/addressEntity';
import { getMainCoin, isCustomEvm } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { useRootNavigation } from '@/features/navigation/hooks';
import { SupportedNetworks } from '@/features/signMessage/signMessageRequest';
import { useCanHold, useCanSend } from '@/services/wallets/canHold';
import { RouteName } from '@/utils/routeName.table';

/** The actions for an address. Undefined if the wallet can't do it with this coin. */
export function useTokenPageCTAActions(coinType: CoinType, addressEntity: AddressEntity) {
  const navigation = useRootNavigation();
  // A token is looked up in the signing networks by its main coin, and the sign page gets that
  // coin with the address index.
  const mainCoinType = getMainCoin(coinType);
  const canSend = useCanSend()(coinType);
  const canHold = useCanHold()(coinType);
  // Nobody trades the coins of the user's own networks.
  const isTraded = canHold && !isCustomEvm(coinType);
  // The handlers keep their identity until a dependency changes, so a render for another reason
  // doesn't hand new functions to the page.
  return useMemo(
    () => ({
      onPressSend: canSend
        ? () => navigation.navigate(RouteName.SEND, { coinType, addressEntity })
        : undefined,
      onPressReceive: canHold
        ? () => navigation.navigate(RouteName.RECEIVE, { coinType, addressEntity })
        : undefined,
      onPressExchange: isTraded
        ? () => navigation.navigate(RouteName.EXCHANGE, { defaultToCoin: { coinType } })
        : undefined,
      onPressSign: SupportedNetworks.includes(mainCoinType)
        ? () =>
            navigation.navigate(RouteName.SIGN_MESSAGE, { mainCoinType, addressIndex: addressEntity.index })
        : undefined,
      onPressBuy: isTraded
        ? () =>
            navigation.navigate(RouteName.EXCHANGE_PURCHASE_NAVIGATOR, {
              screen: RouteName.EXCHANGE_PURCHASE,
              params: { defaultCoinType: coinType },
            })
        : undefined,
    }),
    [navigation, coinType, addressEntity, canSend, canHold, isTraded, mainCoinType],
  );
}
