/*
 * Connects the shared list of added coins to navigation. A pressed coin opens the receive page
 * with its coin type, while the footer leads to the page for adding tokens and takes the search
 * text along, so that it needn't be typed again.
 */
import { MissingCoins } from '@/features/addCoins/MissingCoins';
import { TokenHint } from '@/features/addCoins/TokenHint';
import { useGoBack, useRootNavigation } from '@/features/navigation/hooks';
import { SelectAddedCoinContainer } from '@/features/selectCoin/SelectAddedCoinContainer';
import { ViewedEventName } from '@/services/tracking/eventNames.table';
import { BackHeader } from '@/ui/header/BackHeader';
import { useTrackViewedEventOnFocusEffect } from '@/ui/hooks/screenFocus';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { RouteName } from '@/utils/routeName.table';

/** Chooses the coin to receive. */
export function SoftwareWalletReceiveSelectCoin() {
  const { t } = useTranslation();
  const navigation = useRootNavigation();
  const goBack = useGoBack();
  useTrackViewedEventOnFocusEffect({
    eventName: ViewedEventName.RECEIVE_SELECT_CRYPTO_VIEW,
    currentRouteName: RouteName.RECEIVE_SELECT_COIN,
  });
  // The container holds the search text and gives it to both render functions as an argument, so
  // this component needs no state of its own to pass it on.
  return (
    <BackgroundSafeAreaView>
      <BackHeader title={t('receive')} onBackPressed={goBack} />
      <SelectAddedCoinContainer
        renderNotFound={searchText => <MissingCoins searchText={searchText} />}
        renderFooter={searchText => (
          <TokenHint onPress={() => navigation.navigate('ADD_COIN_TOKENS', { searchText })} />
        )}
        onClickCoin={coinType => navigation.navigate(RouteName.RECEIVE, { coinType })}
      />
    </BackgroundSafeAreaView>
  );
}
