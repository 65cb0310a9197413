/*
 * Draws the page for picking the coin to send. SelectAddedCoinContainer supplies the list;
 * disableNoBalanceItem keeps coins in it that have no known balance or can't be signed for, but
 * disables them. A tap passes only the coin type on to the SEND route. Below the list, StaleNotice
 * gets the state of the balance refresh and a way to repeat it.
 */
import { useCallback } from 'react';
import { canSend } from '@/chains/canSend';
import type { CoinType } from '@/coins/coinType.table';
import { useGoBack, useRootNavigation } from '@/features/navigation/hooks';
import { StaleNotice } from '@/features/wallet/screen/StaleNotice';
import { useRefreshBalanceExcludeHiddenAddress } from '@/services/refresh/loadWallets';
import { ViewedEventName } from '@/services/tracking/eventNames.table';
import { useCardIdV2 } from '@/state/currentCard';
import { BackHeader } from '@/ui/header/BackHeader';
import { useTrackViewedEventOnFocusEffect } from '@/ui/hooks/screenFocus';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { RouteName } from '@/utils/routeName.table';
import { SelectAddedCoinContainer } from './SelectAddedCoinContainer';

/** Chooses the coin to send. */
export function SendSelectCoinScreen() {
  const { t } = useTranslation();
  const navigation = useRootNavigation();
  const goBack = useGoBack();
  const cardId = useCardIdV2();
  // One hook supplies both, so the notice's retry starts the same refresh whose progress it is
  // told about.
  const { refresh, isLoading } = useRefreshBalanceExcludeHiddenAddress();
  const findObstacle = useCallback(
    (coinType: CoinType) => (cardId && canSend(coinType, cardId) ? undefined : t('send_des_notYet')),
    [cardId, t],
  );
  useTrackViewedEventOnFocusEffect({
    eventName: ViewedEventName.SEND_SELECT_CRYPTO_VIEW,
    currentRouteName: RouteName.SEND_SELECT_COIN,
  });
  // The list is drawn whether or not a refresh is running. Its container holds the search text in
  // its own state, so unmounting it meanwhile would lose what the user has typed.
  return (
    <BackgroundSafeAreaView>
      <BackHeader title={t('sendSelectCoin_title')} onBackPressed={goBack} />
      <SelectAddedCoinContainer
        disableNoBalanceItem
        findObstacle={findObstacle}
        onClickCoin={coinType => navigation.navigate(RouteName.SEND, { coinType })}
      />
      <StaleNotice isLoading={isLoading} onRetry={refresh} />
    </BackgroundSafeAreaView>
  );
}
