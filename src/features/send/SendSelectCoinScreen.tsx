/*
 * Lists the added coins and opens the send form for the one that is tapped. Coins without a
 * balance can't be chosen, so missing balances would block the user. The screen therefore has two
 * ways to get them: a retry that runs without a tap while balances are stale, and a notice below
 * the list with which the user can refresh.
 */
import { MissingCoins } from '@/features/addCoins/MissingCoins';
import { NoCoinsView } from '@/features/addCoins/NoCoinsView';
import { useGoBack, useRootNavigation } from '@/features/navigation/hooks';
import { SelectAddedCoinContainer } from '@/features/selectCoin/SelectAddedCoinContainer';
import { StaleNotice } from '@/features/wallet/screen/StaleNotice';
import { retryMissed, useRefreshBalanceExcludeHiddenAddress } from '@/services/refresh/loadWallets';
import { ViewedEventName } from '@/services/tracking/eventNames.table';
import { useCardIdV2 } from '@/state/currentCard';
import { useAreBalancesStale } from '@/state/wallet';
import { BackHeader } from '@/ui/header/BackHeader';
import { useTrackViewedEventOnFocusEffect } from '@/ui/hooks/screenFocus';
import { useRetryInSight } from '@/ui/hooks/useRepeatedAnswer';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { RouteName } from '@/utils/routeName.table';

/** Selects the coin to send. */
export function SendSelectCoinScreen() {
  const { t } = useTranslation();
  const navigation = useRootNavigation();
  const goBack = useGoBack();
  const { refresh, isLoading } = useRefreshBalanceExcludeHiddenAddress();
  // Coins can only be selected once their balance is known.
  const cardId = useCardIdV2();
  // Only a definite `true` turns the retry on; an undefined answer doesn't. The retry is for what
  // was missed on this card, apart from the refresh that the notice offers.
  useRetryInSight(useAreBalancesStale() === true, () => retryMissed(cardId));
  useTrackViewedEventOnFocusEffect({
    eventName: ViewedEventName.SEND_SELECT_CRYPTO_VIEW,
    currentRouteName: RouteName.SEND_SELECT_COIN,
  });
  // A tap hands over the coin type alone, so SendScreen finds no addressEntity and its provider
  // gets no initial address.
  return (
    <BackgroundSafeAreaView>
      <BackHeader title={t('sendSelectCoin_title')} onBackPressed={goBack} />
      <SelectAddedCoinContainer
        disableNoBalanceItem
        renderNotFound={searchText => <MissingCoins searchText={searchText} />}
        emptyComponent={
          <NoCoinsView titleKey="sendSelectCoin_nothing" textKey="sendSelectCoin_nothing_des" />
        }
        onClickCoin={coinType => navigation.navigate(RouteName.SEND, { coinType })}
      />
      <StaleNotice isLoading={isLoading} onRetry={refresh} />
    </BackgroundSafeAreaView>
  );
}
