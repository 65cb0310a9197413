/*
 * Offers the coins that can be paid out to the chosen bank account and passes the pressed one to
 * the amount screen. Mounting starts a fetch of the currency options and a refresh of the
 * balances. The list appears as soon as there are options and the refresh has been started;
 * failing that, an error shows the retry state and anything else the loading rows. Options that
 * are already there therefore win over a failed fetch.
 */
import { useMemo, useState } from 'react';
import { useGoBack, useRouteParams } from '@/features/navigation/hooks';
import { SelectAddedCoinContainer } from '@/features/selectCoin/SelectAddedCoinContainer';
import { StaleNotice } from '@/features/wallet/screen/StaleNotice';
import { useOfframpCurrencies } from '@/services/bankRamp/currencyHooks';
import { useGetOfframpCurrencyOptionsUseCase } from '@/services/bankRamp/loads';
import { useRefreshBalanceExcludeHiddenAddress } from '@/services/refresh/loadWallets';
import { BackHeader } from '@/ui/header/BackHeader';
import { useRetryInSight } from '@/ui/hooks/useRepeatedAnswer';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { EmptyState } from '@/ui/list/EmptyState';
import { FailedState } from '@/ui/list/FailedState';
import { LoadingRows } from '@/ui/list/LoadingShape';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { useMountEffect } from '@/utils/hooks/lifecycle';
import { RouteName } from '@/utils/routeName.table';
import { useBridgeXyzNavigation } from '../bankRampNavigation';
import { useMemoSupportedOfframpTokens } from '../entry/introductions';

/** Selects the coin for a payout. */
export function BridgeXyzSelectOfframpCoinScreen() {
  const { t } = useTranslation();
  const goBack = useGoBack();
  const { navigate } = useBridgeXyzNavigation();
  // The account's id isn't used here, only handed on together with the rail currency.
  const { railCurrency, externalId } = useRouteParams(RouteName.BRIDGE_XYZ_SELECT_OFFRAMP_COIN);
  const { error, fetch, tryAgain } = useGetOfframpCurrencyOptionsUseCase();
  // Read apart from the fetch above, which supplies just its error and the ways to repeat it. The
  // amount screen takes its terms from the same hook and rail currency, so a coin offered here has
  // terms there.
  const options = useOfframpCurrencies(railCurrency);
  // Keeps the same array between renders until the options change, so the list isn't given a new
  // prop each time.
  const coinTypes = useMemo(() => options.map(({ coinType }) => coinType), [options]);
  const supportTokens = useMemoSupportedOfframpTokens();
  const { refresh, isLoading } = useRefreshBalanceExcludeHiddenAddress();
  // A deposit may just have come: the list waits for what it would call empty.
  const [isRefreshed, setIsRefreshed] = useState(false);
  // The refresh is called before the flag is set, so the list can't mount before a refresh has
  // begun.
  useMountEffect(() => {
    void fetch();
    refresh();
    setIsRefreshed(true);
  });
  useRetryInSight(error, fetch);
  return (
    <BackgroundSafeAreaView>
      <BackHeader title={t('bridgeXyz_selectOfframpCoin_title')} onBackPressed={goBack} />
      {options.length && isRefreshed ? (
        <SelectAddedCoinContainer
          coinTypes={coinTypes}
          disableNoBalanceItem
          onClickCoin={coinType =>
            navigate(RouteName.BRIDGE_XYZ_CREATE_OFFRAMP_LIQUIDATION_ADDRESS, {
              railCurrency,
              coinType,
              externalId,
            })
          }
          emptyComponent={
            <EmptyState
              icon="wallet-minimal"
              title={t('bridgeXyz_offramp_selectCoin_empty_title')}
              description={t('bridgeXyz_offramp_selectCoin_des_emptyCoin', { supportTokens })}
            />
          }
        />
      ) : error ? (
        <FailedState onRetry={() => void tryAgain()} />
      ) : (
        <LoadingRows />
      )}
      <StaleNotice isLoading={isLoading} onRetry={refresh} />
    </BackgroundSafeAreaView>
  );
}
