/*
 * Lays out the page of a partner's positions: a header with the total, a row for each position,
 * and an empty state. The caller supplies the data and the refresh; the only state kept here is
 * which rows were toggled. If the wallet lacks the coin and there are no positions, the header is
 * dropped, the list gets an empty array and the notice about the coin takes the empty state's
 * place. The deposit button sits in the header when there are positions and in the empty state
 * when there are none. The total is held back until the positions have loaded, even if the balance
 * is already known.
 */
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CoinType } from '@/coins/coinType.table';
import { StakingTotalAssetView } from '@/features/staking/StakingTotalAssetView';
import { StakingUnavailable } from '@/features/staking/StakingUnavailable';
import { getSymbol } from '@/services/coins/coinLookup';
import { useUsdRateMapFromCoinPrice } from '@/services/prices/priceHooks';
import { useSpecifiedStakingInfo } from '@/services/staking/stakingHooks';
import { useOneWalletByFilter } from '@/services/wallets/walletHooks';
import { isOffered } from '@/state/stakingInfo';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { HelpButton } from '@/ui/icon/HelpButton';
import { EmptyState } from '@/ui/list/EmptyState';
import { ListPage } from '@/ui/list/ListPage';
import { edge, space } from '@/ui/theme/scale';
import { useToggleSet } from '@/utils/hooks/useToggleSet';

interface Overview {
  title: string;
  coinType: CoinType;
  /** Replaces the coin's own symbol. */
  symbol?: string;
  /** In coin units; undefined while loading. */
  balance?: string;
  accumulateReward?: string;
  /** For now, for example while loading. */
  disabledAddStake: boolean;
  /** The partner takes no new deposits. */
  isClosed?: boolean;
  /** Another action is more urgent: this button isn't the primary one. */
  isOtherFirst?: boolean;
  /**
   * Labels the deposit button in both of its places.
   */
  btnText: string;
}

interface Props<Item> {
  overview: Overview;
  /** Shown if there are no positions. */
  empty: { title: string; description: string };
  /** Undefined while loading. Empty if there are none. */
  items: readonly Item[] | undefined;
  /**
   * Must be unique and stay the same across refreshes. Toggled rows are remembered by this key, so
   * two items sharing one would open and close together.
   */
  keyOf: (item: Item) => string;
  /**
   * Has to draw the row from `isExpanded` and call `toggle` to change it.
   */
  renderItem: (item: Item, isExpanded: boolean, toggle: () => void) => ReactElement;
  isExpandedByDefault: (item: Item) => boolean;
  isLoading: boolean;
  error?: Error;
  onRefresh: () => Promise<unknown>;
  onPressHelp: () => void;
  /**
   * While deposits are closed this can't be reached: the header button is disabled, and the empty
   * state gets no handler.
   */
  onPressAddStake: () => void;
}

/** The positions with a partner: the total, and each one with its actions. */
export function StakingListView<Item>({
  overview,
  empty,
  items,
  keyOf,
  renderItem,
  isExpandedByDefault,
  isLoading,
  error,
  onRefresh,
  onPressHelp,
  onPressAddStake,
}: Props<Item>) {
  const { title, coinType, symbol, balance, accumulateReward, disabledAddStake, isOtherFirst, btnText } =
    overview;
  const offer = useSpecifiedStakingInfo(coinType);
  // Either source can close deposits: the partner's own flag or the staking info. A missing offer
  // doesn't count as closed, so the button isn't blocked just because that info hasn't arrived.
  const isClosed = overview.isClosed || (!!offer && !isOffered(offer));
  const usdRate = useUsdRateMapFromCoinPrice().get(coinType);
  // What the partner holds belongs to the person, also when the coin was removed from the wallet.
  const isShown = !!useOneWalletByFilter({ coinType, includeAllAddresses: false }) || !!items?.length;
  // Holds the keys of rows that differ from their default, not the keys of expanded rows.
  const [toggled, toggle] = useToggleSet<string>();
  return (
    <ListPage
      titleKey="earn_title"
      title={title}
      headerEnd={<HelpButton onPress={onPressHelp} />}
      task={{
        data: isShown ? items : [],
        loading: isLoading,
        error,
        // Waits for the refresh but drops its result, as the new data comes in through the props.
        // A rejected refresh rejects here too.
        fetch: async () => void (await onRefresh()),
      }}
      headerComponent={
        isShown ? (
          <View>
            <StakingTotalAssetView
              wallet={{ symbol: symbol ?? getSymbol(coinType), usdRate }}
              total={items && balance}
              reward={accumulateReward}
            />
            {!!items?.length && (
              <ContainedButton
                text={btnText}
                height={46}
                color={isOtherFirst ? 'secondary' : 'primary'}
                style={styles.button}
                disabled={disabledAddStake || isClosed}
                testId="staking_add"
                onClicked={onPressAddStake}
              />
            )}
          </View>
        ) : undefined
      }
      rowRenderer={({ item }) => {
        const key = keyOf(item);
        // The two booleans are compared so that a toggle flips the default. A row that starts open
        // gives true !== false, so it is expanded; after one press its key is in the set and true
        // !== true closes it. If the default changes later, an untouched row follows it.
        return renderItem(item, isExpandedByDefault(item) !== toggled.has(key), () => toggle(key));
      }}
      empty={
        isShown ? (
          <EmptyState
            icon="landmark"
            title={empty.title}
            description={empty.description}
            buttonText={btnText}
            onPress={isClosed ? undefined : onPressAddStake}
            disabled={disabledAddStake}
            testID="staking_add"
          />
        ) : (
          <StakingUnavailable coinType={coinType} />
        )
      }
    />
  );
}

const styles = StyleSheet.create({
  button: { marginHorizontal: edge.card, marginVertical: space.m },
});
