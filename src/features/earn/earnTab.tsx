import { useCallback, useEffect, useMemo } from 'react';
import { useWalletPageActions } from '@/features/pageActions/useWalletPageActions';
import type { WalletTabList } from '@/features/wallet/tabs/walletTab';
import { useCardIdV2 } from '@/state/currentCard';
import { useIsVisibleAsset } from '@/state/wallet';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { EarnBalanceGroupCard, EarnEmpty, EarnHeading, EarnProductGroupItem } from './EarnRows';
import type { EarnBalanceGroup, EarnProductGroup } from './earnGroups';
import {
  useEarnBalanceGroups,
  useEarnProductGroups,
  useLoadEarningInfoListUseCase,
  useLoadUserStakingInfosUseCase,
} from './earnHooks';
import {
  OnPressedStakingItemRedirectType,
  trackWalletPageStakingItemClickedEvent,
  useOpenStaking,
  useTrackEnterEarnEvent,
} from './openStaking';

export type EarnRow =
  | { kind: 'heading'; text: string }
  | { kind: 'staked'; group: EarnBalanceGroup }
  | { kind: 'offer'; group: EarnProductGroup };

/** The home's tab: its list, and the way to the page of its own. */
export function useEarnTab(isFocused: boolean): WalletTabList<EarnRow> {
  const { navigateToEarningMain } = useWalletPageActions();
  const trackEnterEarn = useTrackEnterEarnEvent();
  return {
    ...useEarnList(isFocused),
    onPressManage() {
      trackEnterEarn();
      navigateToEarningMain({ isCTA: false });
    },
  };
}

/** What is staked, then what could be. */
export function useEarnList(isFocused: boolean): WalletTabList<EarnRow> {
  const { t } = useTranslation();
  const cardId = useCardIdV2();
  const shouldHideAsset = !useIsVisibleAsset();
  const staked = useEarnBalanceGroups();
  const offers = useEarnProductGroups();
  const offersTask = useLoadEarningInfoListUseCase();
  const positionsTask = useLoadUserStakingInfosUseCase();
  const { openGroup } = useOpenStaking();
  const { fetch: fetchOffers } = offersTask;
  const { fetch: fetchPositions } = positionsTask;

  const fetch = useCallback(async () => {
    await Promise.all([fetchOffers(), fetchPositions()]);
  }, [fetchOffers, fetchPositions]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another card has staked something else
  useEffect(() => {
    if (isFocused) void fetch();
  }, [isFocused, fetch, cardId]);

  const rows = useMemo((): EarnRow[] => {
    const own = staked.map((group): EarnRow => ({ kind: 'staked', group }));
    const others = offers.map((group): EarnRow => ({ kind: 'offer', group }));
    const headed = (text: string, list: EarnRow[]) =>
      list.length ? [{ kind: 'heading', text } as EarnRow, ...list] : [];
    return [
      ...headed(t('earn_heading_staked'), own),
      ...(own.length ? headed(t('earn_heading_offers'), others) : others),
    ];
  }, [staked, offers, t]);

  const rowRenderer = useCallback(
    ({ item }: { item: EarnRow }) => {
      if (item.kind === 'heading') return <EarnHeading text={item.text} />;
      if (item.kind === 'offer') {
        const track = OnPressedStakingItemRedirectType.RECOMMENDED;
        return (
          <EarnProductGroupItem
            group={item.group}
            onPressed={group =>
              openGroup(group, product => trackWalletPageStakingItemClickedEvent(product, track))
            }
          />
        );
      }
      return (
        <EarnBalanceGroupCard
          group={item.group}
          shouldHideAsset={shouldHideAsset}
          onPressed={({ symbol, rows: products }) => {
            const track = OnPressedStakingItemRedirectType.STAKED;
            openGroup({ symbol, products }, product =>
              trackWalletPageStakingItemClickedEvent(product, track),
            );
          }}
        />
      );
    },
    [openGroup, shouldHideAsset],
  );

  const loading = offersTask.loading || positionsTask.loading;
  return {
    task: {
      data: rows.length || offersTask.data ? rows : undefined,
      loading,
      error: offersTask.error,
      fetch,
    },
    rowRenderer,
    empty: <EarnEmpty onRetry={() => void fetch()} />,
  };
}
