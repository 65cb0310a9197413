/*
 * Puts the swap page together: it loads the coins, holds the chosen pair and opens the coin
 * selector. `useCombinedCurrencies` supplies the coins for the keyword, and
 * `useOpenCoinSelectorUseCase` picks the pair from them and remembers for which side the selector
 * is open. The form below gets the pair and reports back when a coin or the turn button is
 * pressed.
 */
import { useMemo, useState } from 'react';
import { NoCoinsView } from '@/features/addCoins/NoCoinsView';
import { useGoBack, useRouteParams } from '@/features/navigation/hooks';
import { BoughtCoinNotices } from '@/features/selectCoin/BoughtCoinNotices';
import { CoinSelectorModal } from '@/features/selectCoin/CoinSelectorModal';
import { useCanSend } from '@/services/wallets/canHold';
import { useCardIdV2 } from '@/state/currentCard';
import { BackHeader } from '@/ui/header/BackHeader';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { FailedState } from '@/ui/list/FailedState';
import { LoadingPage } from '@/ui/list/LoadingShape';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { ExchangeMainView } from './ExchangeMainView';
import { HistoryButton } from './HistoryButton';
import { CoinSelectorType, canPayWith, type SwapCoin } from './swapCoins';
import { useIsOpenedEmpty } from './useIsOpenedEmpty';
import { useCombinedCurrencies, useOpenCoinSelectorUseCase } from './useSwapCoins';

/**
 * One array for all renders, so that the memo below keeps its result while no coins are loaded.
 */
const NONE: SwapCoin[] = [];

/** The swap page: exchanges one coin for another with the best offer. */
export function ExchangeMain() {
  const { t } = useTranslation();
  const goBack = useGoBack();
  // The page can be opened without parameters, and then no coin is preset.
  const { defaultToCoin } = useRouteParams('EXCHANGE') ?? {};
  const [keyword, setKeyword] = useState('');
  const { coins, error, tryAgain, search } = useCombinedCurrencies(keyword, defaultToCoin);
  const selector = useOpenCoinSelectorUseCase(coins, defaultToCoin?.coinType);
  const { pay, get, side, setSide, clickCoin } = selector;
  const cardId = useCardIdV2();
  const canSend = useCanSend();
  // The list to receive from, and the list of someone without a card, stay complete. To pay, coins
  // that fail `canPayWith` are left out, while added coins that can't be signed for stay visible
  // with a reason.
  const offered = useMemo(() => {
    if (side !== CoinSelectorType.Pay || !cardId) return coins ?? NONE;
    // Coins that this wallet can't sign for are marked in the list.
    const isObstructed = ({ coinType, isUserAdded }: SwapCoin) => isUserAdded && !canSend(coinType);
    // Marked coins are copies, because the objects in `coins` are also used for the other side.
    return (coins ?? NONE)
      .filter(canPayWith)
      .map(coin => (isObstructed(coin) ? { ...coin, obstacle: t('send_des_notYet') } : coin));
  }, [coins, side, cardId, canSend, t]);
  const isOpenedEmpty = useIsOpenedEmpty();
  // The order of these cases matters. A pair that is already known stays on the page even if a
  // later load fails; the error takes its place only when there is no pair. The selector is open
  // exactly while `side` is set, so closing it means clearing `side`.
  return (
    <BackgroundSafeAreaView>
      <BackHeader title={t('swap_title')} onBackPressed={goBack} rightComponent={<HistoryButton />} />
      {isOpenedEmpty ? (
        <NoCoinsView titleKey="wallet_con_title_empty" textKey="swap_des_empty" />
      ) : pay && get ? (
        <>
          <BoughtCoinNotices wanted={defaultToCoin} shown={get.coinType} />
          <ExchangeMainView pay={pay} get={get} onPressCoin={setSide} onPressTurn={selector.swapPayAndGet} />
        </>
      ) : error ? (
        <FailedState onRetry={() => void tryAgain()} />
      ) : (
        <LoadingPage count={4} />
      )}
      <CoinSelectorModal
        coins={offered}
        isVisible={!!side}
        setIsVisible={isVisible => !isVisible && setSide(undefined)}
        onClickCoin={(_, coin) => clickCoin(coin)}
        title={t(side === CoinSelectorType.Pay ? 'you_pay' : 'you_get')}
        placeHolderText={t('swap_search_placeholder')}
        search={{ ...search, keyword, setKeyword }}
      />
    </BackgroundSafeAreaView>
  );
}
