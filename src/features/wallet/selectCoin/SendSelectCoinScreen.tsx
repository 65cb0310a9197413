/*
 * Lets the user pick the coin to send, and opens the send page with the type of the pressed coin.
 * The choice itself is made in `SelectAddedCoinContainer`. Around it, this screen sets the header
 * and the way back, reports that it was viewed, and decides where a press leads.
 */
import { useGoBack, useRootNavigation } from '@/features/navigation/hooks';
import { ViewedEventName } from '@/services/tracking/eventNames.table';
import { BackHeader } from '@/ui/header/BackHeader';
import { useTrackViewedEventOnFocusEffect } from '@/ui/hooks/screenFocus';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { RouteName } from '@/utils/routeName.table';
import { SelectAddedCoinContainer } from './SelectAddedCoinContainer';

/** What shall be sent? */
export function SendSelectCoinScreen() {
  const { t } = useTranslation();
  const navigation = useRootNavigation();
  const goBack = useGoBack();
  useTrackViewedEventOnFocusEffect({
    eventName: ViewedEventName.SEND_SELECT_CRYPTO_VIEW,
    currentRouteName: RouteName.SEND_SELECT_COIN,
  });
  return (
    <BackgroundSafeAreaView>
      <BackHeader title={t('sendSelectCoin_title')} onBackPressed={goBack} />
      <SelectAddedCoinContainer
        disableNoBalanceItem
        onClickCoin={coinType => navigation.navigate(RouteName.SEND, { coinType })}
      />
    </BackgroundSafeAreaView>
  );
}
