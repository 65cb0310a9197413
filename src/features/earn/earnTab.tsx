/*
 * Turns the user's positions and the offers into the rows of one list, and refreshes both while
 * the list is in sight. The same hook serves three places: the home shows positions and offers,
 * the main page a total and offers, the balance page positions alone. The rows come from hooks
 * that read what is known, while two tasks fetch the offers first and the positions second, and
 * lend the list their loading and error states. Pressing a row tracks the press and opens a
 * staking screen.
 */
import { useCallback, useMemo, useRef } from 'react';
import { useRootNavigation } from '@/features/navigation/hooks';
import { navigateToStakingManagementByCoinType } from '@/features/pageActions/stakingPages';
import { useWalletPageActions } from '@/features/pageActions/useWalletPageActions';
import type { WalletTabList } from '@/features/wallet/tabs/walletTab';
import type { EarnBalanceGroup, EarnProductGroup, StakingTarget } from '@/services/staking/earnGroups';
import { useStakingNewlySupportedCoins } from '@/services/staking/stakingHooks';
import { useCardIdV2 } from '@/state/currentCard';
import { useIsVisibleAsset } from '@/state/wallet';
import { useIsLongerThan } from '@/ui/hooks/useIsLongerThan';
import { useRepeatInSight } from '@/ui/hooks/useRepeatedAnswer';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useSteadyOrder } from '@/utils/hooks/useSteadyOrder';
import { RouteName } from '@/utils/routeName.table';
import { MINUTE, SECOND } from '@/utils/time';
import {
  EarnBalanceCard,
  EarnBalanceGroupCard,
  EarnEmpty,
  EarnHeading,
  EarnProductGroupItem,
} from './EarnRows';
import {
  useEarnBalanceGroups,
  useEarnBalanceTotal,
  useEarnProductGroups,
  useIsEarnKnown,
  useLoadEarningInfoListUseCase,
  useLoadUserStakingInfosUseCase,
} from './earnHooks';
import {
  OnPressedStakingItemRedirectType,
  trackEarnEnteredStakeManagerEvent,
  trackWalletPageStakingItemClickedEvent,
  useOpenStaking,
  useTrackEnterEarnEvent,
} from './openStaking';
import { StakingPromoCard, useShowsStakingPromo } from './StakingPromoCard';

/**
 * One row of the list, told apart by `kind`. The total row carries the fields of the total itself,
 * so that they can be spread into its card.
 */
export type EarnRow =
  | { kind: 'heading'; text: string }
  | { kind: 'promo' }
  | ({ kind: 'total' } & ReturnType<typeof useEarnBalanceTotal>)
  | { kind: 'staked'; group: EarnBalanceGroup }
  | { kind: 'offer'; group: EarnProductGroup };

/**
 * Where a product was opened from, for tracking. The home is missing, because it sends an event of
 * its own.
 */
const ROUTES = { main: RouteName.EARNING_MAIN, balance: RouteName.EARN_BALANCE } as const;

/** When rates are fetched again. */
const OFFERS_AGE_MS = 10 * MINUTE;
/** Lets the list appear first. */
const DRAWING_MS = 50;
/** So long, the rows wait for each other. */
const LONGEST_WAIT_MS = 5 * SECOND;

/**
 * Outside the hook, so that it stays the same function across renders.
 */
const symbolOf = ({ symbol }: EarnProductGroup) => symbol;

/** The list on the home's earn tab, with a link to the full earn page. */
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

/**
 * Lists the user's positions, followed by the offers. The main earn page shows a total instead of the
 * positions, which have their own page.
 */
export function useEarnList(
  isFocused: boolean,
  place: 'home' | 'main' | 'balance' = 'home',
): WalletTabList<EarnRow> {
  const { t } = useTranslation();
  const cardId = useCardIdV2();
  const shouldHideAsset = !useIsVisibleAsset();
  const staked = useEarnBalanceGroups();
  const groups = useEarnProductGroups();
  const offersTask = useLoadEarningInfoListUseCase();
  const positionsTask = useLoadUserStakingInfosUseCase();
  const { openGroup, openProduct } = useOpenStaking();
  const navigation = useRootNavigation();
  const newCoinTypes = useStakingNewlySupportedCoins();
  const { fetch: fetchOffers } = offersTask;
  const { fetch: fetchPositions } = positionsTask;

  // Behind the retry button and the list's own `fetch`. Unlike `follow`, it asks for the offers
  // whatever their age, and it leaves `knownAt` alone.
  const fetch = useCallback(async () => {
    // Positions need the offers too. In parallel, both would request them.
    await fetchOffers();
    await fetchPositions();
  }, [fetchOffers, fetchPositions]);
  // A ref, because a new time needs no new render. Zero counts as too old, so the first round asks
  // for the offers.
  const knownAt = useRef(0);
  const follow = async () => {
    // Offers that came 9 minutes ago are left alone, and after 11 minutes they are fetched again.
    // The positions are fetched in either case.
    const isOld = Date.now() - knownAt.current > OFFERS_AGE_MS;
    // The time is noted only if all offers came. Otherwise it stays old, and the next round asks
    // again instead of waiting for ten minutes.
    if (isOld && (await fetchOffers())) knownAt.current = Date.now();
    await fetchPositions();
  };
  // Without focus, undefined is passed instead of a key. In focus the key is the card id, so
  // switching cards changes it.
  useRepeatInSight(follow, isFocused ? (cardId ?? '') : undefined, { waitMs: DRAWING_MS, pauseMs: MINUTE });

  const trackOpened = useCallback(
    (product: StakingTarget, redirectType: OnPressedStakingItemRedirectType) => {
      // Has to be tested first, as `ROUTES` has no entry for the home. Only the home's event
      // carries the redirect type.
      if (place === 'home') trackWalletPageStakingItemClickedEvent(product, redirectType);
      else trackEarnEnteredStakeManagerEvent(product, ROUTES[place]);
    },
    [place],
  );

  const loading = offersTask.loading || positionsTask.loading;
  // A failure of the positions counts as complete too, or the rows would stay hidden until the
  // longest wait is over.
  const isComplete = useIsEarnKnown() || !!positionsTask.data || !!positionsTask.error;
  // In focus, incomplete rows are held back for up to 5 seconds, and then shown with what is
  // there.
  const isShown = useIsLongerThan(LONGEST_WAIT_MS, isFocused && !isComplete) || isComplete;
  // Coins with a balance come first. A balance that comes later moves no row under a finger.
  const offers = useSteadyOrder(groups, symbolOf, `${cardId}/${isFocused}/${isShown}`);
  const showsPromo = useShowsStakingPromo();
  const total = useEarnBalanceTotal();
  const rows = useMemo((): EarnRow[] => {
    const own = place === 'main' ? [] : staked.map((group): EarnRow => ({ kind: 'staked', group }));
    const others = place === 'balance' ? [] : offers.map((group): EarnRow => ({ kind: 'offer', group }));
    // Gives no heading for an empty list, so that none stands alone.
    const headed = (text: string, list: EarnRow[]) =>
      list.length ? [{ kind: 'heading', text } as EarnRow, ...list] : [];
    // With two positions and three offers, the home gets a heading, 2 rows, the promo if it is on,
    // a heading and 3 rows. Without positions, the offers need nothing to set them apart and have
    // no heading. The promo belongs to the offers and goes away with them.
    return [
      ...(place === 'main' && staked.length ? [{ kind: 'total', ...total } as const] : []),
      ...(place === 'balance' ? own : headed(t('earn_heading_staked'), own)),
      ...(showsPromo && others.length ? [{ kind: 'promo' } as const] : []),
      ...(staked.length ? headed(t('earn_heading_offers'), others) : others),
    ];
  }, [place, staked, offers, total, showsPromo, t]);

  const rowRenderer = useCallback(
    ({ item }: { item: EarnRow }) => {
      if (item.kind === 'heading') return <EarnHeading text={item.text} />;
      if (item.kind === 'promo')
        return (
          <StakingPromoCard
            onClicked={coinType => navigateToStakingManagementByCoinType(navigation, coinType)}
          />
        );
      if (item.kind === 'total')
        return (
          <EarnBalanceCard
            {...item}
            onPressed={() => navigation.navigate('STAKING', { screen: 'EARN_BALANCE' })}
          />
        );
      // `openGroup` calls back only for a group with a single product. With several, nothing is
      // tracked here, because the person hasn't chosen one yet.
      if (item.kind === 'offer') {
        return (
          <EarnProductGroupItem
            group={item.group}
            isNew={newCoinTypes.includes(item.group.representativeCoinType)}
            onPressed={group =>
              openGroup(group, product => trackOpened(product, OnPressedStakingItemRedirectType.RECOMMENDED))
            }
          />
        );
      }
      // Only `staked` is left here, as the other four kinds have returned above. The type of
      // `item.group` depends on that.
      return (
        <EarnBalanceGroupCard
          group={item.group}
          shouldHideAsset={shouldHideAsset}
          onPressed={row => {
            trackOpened(row, OnPressedStakingItemRedirectType.STAKED);
            openProduct(row);
          }}
        />
      );
    },
    [openGroup, openProduct, navigation, newCoinTypes, shouldHideAsset, trackOpened],
  );

  // `data` stays undefined until the rows may be shown. An empty array is given only after the
  // offers task has returned something, so that a list that is still loading isn't taken for an
  // empty one.
  return {
    task: {
      data: isShown && (rows.length || offersTask.data !== undefined) ? rows : undefined,
      loading,
      error: offersTask.error ?? positionsTask.error,
      fetch,
    },
    rowRenderer,
    empty: <EarnEmpty onRetry={() => void fetch()} />,
  };
}
