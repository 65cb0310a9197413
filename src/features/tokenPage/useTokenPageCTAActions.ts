import { CommonActions } from '@react-navigation/native';
import { useMemo } from 'react';
import type { AddressEntity } from '@/coins/addressEntity';
import { getMainCoin } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { useRootNavigation } from '@/features/navigation/hooks';
import { SupportedNetworks } from '@/features/signMessage/signMessageRequest';
import { useCanHold, useCanSend } from '@/services/wallets/canHold';
import { RouteName } from '@/utils/routeName.table';

/** The actions for an address. Undefined if their page isn't in this build. */
export function useTokenPageCTAActions(coinType: CoinType, addressEntity: AddressEntity) {
  const navigation = useRootNavigation();
  const mainCoinType = getMainCoin(coinType);
  const canSend = useCanSend()(coinType);
  const canHold = useCanHold()(coinType);
  return useMemo(() => {
    const names: readonly string[] = navigation.getState().routeNames;
    const open = (name: RouteName, params?: object) =>
      names.includes(name) ? () => navigation.dispatch(CommonActions.navigate(name, params)) : undefined;
    return {
      onPressSend: canSend
        ? () => navigation.navigate(RouteName.SEND, { coinType, addressEntity })
        : undefined,
      onPressReceive: () => navigation.navigate(RouteName.RECEIVE, { coinType, addressEntity }),
      onPressExchange: canHold ? open(RouteName.EXCHANGE, { defaultToCoin: { coinType } }) : undefined,
      onPressSign: SupportedNetworks.includes(mainCoinType)
        ? () =>
            navigation.navigate(RouteName.SIGN_MESSAGE, { mainCoinType, addressIndex: addressEntity.index })
        : undefined,
      onPressBuy: canHold
        ? open(RouteName.EXCHANGE_PURCHASE_NAVIGATOR, {
            screen: RouteName.EXCHANGE_PURCHASE,
            params: { defaultCoinType: coinType },
          })
        : undefined,
    };
  }, [navigation, coinType, addressEntity, canSend, canHold, mainCoinType]);
}
