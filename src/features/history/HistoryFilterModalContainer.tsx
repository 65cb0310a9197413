/*
 * Lets the user choose the coins whose history is shown, on a draft that is stored only on
 * confirmation. The sheet's visibility comes from the flow state, and both closing and applying
 * dispatch the same action to hide it. Presses on rows change the draft, from which the ticks are
 * derived. Applying tracks the choice, saves it for the current card and then hides the sheet, so
 * closing it in another way saves nothing.
 */
import { useMemo, useState } from 'react';
import { View } from 'react-native';
import type { CoinType } from '@/coins/coinType.table';
import { ActionEventName } from '@/services/tracking/eventNames.table';
import { PropertiesMapper } from '@/services/tracking/pages';
import { getEventTracker } from '@/services/tracking/trackers';
import type { WalletEntity } from '@/services/wallets/walletEntity';
import { useCardIdV2 } from '@/state/currentCard';
import { flowActions, useHistoryFilterModalVisible } from '@/state/flow';
import { getStore } from '@/state/store';
import { TwoHorizontalButtons } from '@/ui/button/TwoHorizontalButtons';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { CoinRow } from '@/ui/list/CoinRow';
import { RecyclerView } from '@/ui/list/RecyclerView';
import { Sheet } from '@/ui/modal/Sheet';
import { Text } from '@/ui/text/Text';
import { edge, height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { RouteName } from '@/utils/routeName.table';
import {
  changeHistoryFilter,
  getNetworkSymbolsForTracking,
  resetHistoryFilter,
  useEnabledWalletEntities,
  useFilteredCoinTypes,
} from './historyFilter';

/**
 * Applying a filter doesn't leave the history, so the same page is given as the current one and
 * the target.
 */
export function trackHistoryApplyFilterEvent(network_symbols: string[]): void {
  const page = { name: PropertiesMapper.mapPageNameFromRouteName(RouteName.HISTORY) };
  getEventTracker().track({
    name: ActionEventName.HISTORY_APPLY_FILTER,
    properties: { current_page: page, to_page: page, network_symbols },
  });
}

/** Filters the history by coin. */
export function HistoryFilterModalContainer() {
  const visible = useHistoryFilterModalVisible();
  const hide = () => getStore().dispatch(flowActions.historyFilterModalHidden());
  const { t } = useTranslation();
  return (
    <Sheet visible={visible} title={t('history_filter_title')} onClose={hide}>
      <HistoryFilterCoinModal onDismiss={hide} />
    </Sheet>
  );
}

function HistoryFilterCoinModal({ onDismiss }: { onDismiss: () => void }) {
  const { t } = useTranslation();
  const styles = useStyles();
  const cardId = useCardIdV2();
  const wallets = useEnabledWalletEntities();
  const stored = useFilteredCoinTypes();
  // The stored filter is only the initial value: if it changes while this component is mounted,
  // the draft doesn't follow.
  const [chosen, setChosen] = useState<readonly CoinType[]>(stored);
  // Gives each row a direct lookup instead of a search through the array.
  const selected = useMemo(() => new Set(chosen), [chosen]);
  // Makes a new array each time, as React needs to notice the change. With [A, B] chosen, pressing
  // A gives [B], and pressing C gives [A, B, C].
  const toggle = (coinType: CoinType) =>
    setChosen(selected.has(coinType) ? chosen.filter(it => it !== coinType) : [...chosen, coinType]);
  const apply = () => {
    // Copied because `chosen` is readonly.
    const coinTypes = [...chosen];
    trackHistoryApplyFilterEvent(getNetworkSymbolsForTracking(wallets, coinTypes));
    // An empty choice means no filter, so it resets the stored one instead of saving an empty
    // list. This is also how the button for all coins works: it only clears the draft, and the
    // reset follows on confirmation. Without a current card, nothing is stored.
    if (cardId && coinTypes.length) changeHistoryFilter(cardId, { coinTypes });
    else if (cardId) resetHistoryFilter(cardId);
    onDismiss();
  };
  // Rows only render again if their object changes.
  const rows = useMemo(
    () => wallets.map(wallet => ({ wallet, isChosen: selected.has(wallet.coinType) })),
    [wallets, selected],
  );
  return (
    <>
      <View style={styles.list}>
        <RecyclerView
          data={rows}
          rowRenderer={({ item }) => <FilterRow {...item} onPress={toggle} />}
          emptyComponent={
            <Text variant="support" color="text3" style={styles.empty}>
              {t('history_filter_empty')}
            </Text>
          }
        />
      </View>
      <TwoHorizontalButtons
        style={styles.buttons}
        height={height.button}
        leftButtonText={t('history_filter_all')}
        leftButtonTestId="history_filter_all"
        onLeftButtonClicked={() => setChosen([])}
        rightButtonText={t('history_filter_show')}
        rightButtonTestId="history_filter_confirm"
        onRightButtonClicked={apply}
      />
    </>
  );
}

/**
 * The tick follows the coin type, not the wallet, so rows with the same coin type would be ticked
 * together.
 */
function FilterRow({
  wallet: { coinType, coinName, symbol },
  isChosen,
  onPress,
}: {
  wallet: WalletEntity;
  isChosen: boolean;
  onPress: (coinType: CoinType) => void;
}) {
  return (
    <CoinRow
      coinType={coinType}
      name={coinName}
      symbol={symbol}
      isTicked={isChosen}
      testID={`history_filter_${coinType}`}
      onPress={() => onPress(coinType)}
    />
  );
}

/**
 * The list asks for a height of 420 but may shrink, which leaves room for the buttons in a lower
 * sheet.
 */
const useStyles = makeStyles(() => ({
  list: { height: 420, flexShrink: 1 },
  empty: { padding: edge.text },
  buttons: { paddingHorizontal: edge.card, paddingVertical: space.m },
}));
