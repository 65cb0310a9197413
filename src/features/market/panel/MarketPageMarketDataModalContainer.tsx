/*
 * Joins the market coin selected in the store to its sheet, and the sheet to the swap page. The
 * container keeps a copy of the last selection and shows it through SelectedCoinPanel, which
 * passes on the figures already known from the list. A swap button appears if the feature is on
 * and the wallet can hold the coin somewhere. A press closes the sheet and goes to the swap page,
 * after asking for the chain if there are several.
 */
import { CommonActions } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { getMainCoin, isBtcCoin } from '@/coins/coinType';
import { btcCoin, type CoinType } from '@/coins/coinType.table';
import { useRootNavigation } from '@/features/navigation/hooks';
import { useCheckWallet } from '@/features/pageActions/useCheckWallet';
import { ServiceType } from '@/features/sign/txTrackingData';
import { getEventNetworkByCoinType } from '@/services/coins/coinLookup';
import { CoinUtils } from '@/services/coins/coinUtils';
import { trackEnteredServiceEvent } from '@/services/tracking/enteredEvents';
import { EnteredEventName } from '@/services/tracking/eventNames.table';
import { useCanHold } from '@/services/wallets/canHold';
import { useCheckIsRecoveredCoinType } from '@/services/wallets/walletHooks';
import { flowActions, useSelectedMarketCoin } from '@/state/flow';
import { FeatureKey, useFeatureOn } from '@/state/remoteConfig';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { SortOptionSheet } from '@/ui/modal/SortOptionSheet';
import { edge, space } from '@/ui/theme/scale';
import { useUnmountEffect } from '@/utils/hooks/lifecycle';
import { RouteName } from '@/utils/routeName.table';
import type { UiTrendsItem } from '../trends';
import { CoinMarketDataPanelContainer } from './CoinMarketDataPanelContainer';

interface Selected {
  coin: UiTrendsItem;
  /**
   * Place in the list, counted from 1. It is used only for tracking.
   */
  ranking: number;
}

/** The sheet of the coin that was pressed. It keeps its content during the closing animation. */
export function MarketPageMarketDataModalContainer() {
  const dispatch = useDispatch();
  const selection = useSelectedMarketCoin() as Selected | undefined;
  const [last, setLast] = useState(selection);
  // Sets state during rendering, which React answers by rendering again at once; the comparison
  // with the last selection ends that after one round. Press A and both are A; close, and the
  // selection is undefined while the copy is still A, so the sheet can slide away with its
  // content; press B and the copy becomes B.
  if (selection && selection !== last) setLast(selection);
  const close = () => void dispatch(flowActions.marketCoinPanelHidden());
  // The selection is in the store and outlives this component. Without this, the sheet would be
  // open again when the page is next mounted.
  useUnmountEffect(close);
  if (!last) return null;
  return <SelectedCoinPanel key={last.coin.coinType} selected={last} visible={!!selection} onClose={close} />;
}

interface Props {
  selected: Selected;
  visible: boolean;
  onClose: () => void;
}

function SelectedCoinPanel({ selected, visible, onClose }: Props) {
  const { t } = useTranslation();
  const { coin } = selected;
  const { coinType, symbol, iconUrl, fiatAmount, priceChangeNumber, tokens, coinMarket } = coin;
  const [isChainAsked, setIsChainAsked] = useState(false);
  const goToExchange = useTrackAndNavigateToExchange();
  const isAllowed = useFeatureOn(FeatureKey.FeaturesOnAfterAppReview);
  // A coin that lists no tokens is looked up by its own type.
  const places = usePlaces(tokens.length ? tokens : [coinType]);
  const canSwap = isAllowed && places.length > 0;
  // Closes the sheet before navigating, so that it doesn't remain selected behind the swap page.
  // The chosen chain replaces only the coin type; coin and ranking stay those of the pressed row.
  const swapWith = (chosen: CoinType) => {
    onClose();
    goToExchange({ ...selected, coinType: chosen });
  };
  // A second place is enough to ask for the chain first; with exactly one, the swap starts
  // directly. The button isn't rendered without places, so the fallback to coinType just satisfies
  // the type of an array access.
  return (
    <>
      <CoinMarketDataPanelContainer
        visible={visible}
        onClose={onClose}
        coinType={coinType}
        symbol={symbol}
        iconUrl={iconUrl}
        givenFiatPrice={fiatAmount}
        givenChangePercent24h={priceChangeNumber?.toString()}
        givenCoinMarket={coinMarket}
        tokens={tokens}
        bottomBar={
          canSwap && (
            <View style={styles.foot}>
              <ContainedButton
                textKey="wallet_btn_swap"
                testId="market_swap"
                onClicked={() => (places[1] ? setIsChainAsked(true) : swapWith(places[0] ?? coinType))}
              />
            </View>
          )
        }
      />
      <SortOptionSheet
        title={t('selectNetwork_title')}
        visible={isChainAsked}
        onClose={() => setIsChainAsked(false)}
        items={places.map(token => ({
          value: token,
          title: CoinUtils.getCoinNameByCoinType(getMainCoin(token)),
        }))}
        selectedValue=""
        onSelect={swapWith}
      />
    </>
  );
}

/** Newest first. The market knows Bitcoin as one coin. */
const KINDS_OF_BITCOIN = [...btcCoin].reverse();

/** Where the current wallet can hold a coin. Of all kinds of Bitcoin, the one that it has. */
function usePlaces(coinTypes: readonly CoinType[]): CoinType[] {
  const canHold = useCanHold();
  const isAdded = useCheckIsRecoveredCoinType();
  // Filtering keeps the order from newest to oldest, on which the next line relies.
  const kinds = KINDS_OF_BITCOIN.filter(canHold);
  // The newest kind that the wallet has already added, or else the newest that it can hold.
  // Undefined if it can hold none.
  const ownKind = kinds.find(isAdded) ?? kinds[0];
  // Each Bitcoin entry is replaced by that one kind, or by an empty array, which flatMap drops.
  // Other coins pass unchanged and are then filtered by what the wallet can hold.
  return coinTypes.flatMap(coinType => (isBtcCoin(coinType) ? (ownKind ?? []) : coinType)).filter(canHold);
}

/** Opens the swap page for this coin. */
function useTrackAndNavigateToExchange() {
  const navigation = useRootNavigation();
  // Tracking and navigation are both inside the callback given to the wallet check, so neither
  // happens unless the check runs it.
  return useCheckWallet()(({ coin, ranking, coinType }: Selected & { coinType: CoinType }) => {
    trackEnteredServiceEvent({
      eventName: EnteredEventName.MARKET_ENTER_SERVICE,
      currentRouteName: RouteName.MARKET,
      toRouteName: RouteName.EXCHANGE,
      serviceType: ServiceType.CryptoExchange,
      extraProperties: {
        tab: 'hot',
        network: getEventNetworkByCoinType(coinType),
        symbol: coin.symbol,
        ranking,
        '24hr_change': coin.priceChangeNumber,
      },
    });
    // The type is that of the chosen chain, while name and symbol are those of the coin in the
    // market list.
    const defaultToCoin = { coinType, name: coin.coinName, symbol: coin.symbol };
    navigation.dispatch(CommonActions.navigate(RouteName.EXCHANGE, { defaultToCoin }));
  });
}

const styles = StyleSheet.create({ foot: { paddingHorizontal: edge.card, paddingVertical: space.m } });
