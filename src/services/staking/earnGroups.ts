/** Staking offers and positions, grouped by symbol: one product may exist on several chains. */
import { CoinType } from '@/coins/coinType.table';
import { equalIgnoreCase, includes, sortByMaxEstAPY } from '@/coins/lists';
import { isFree, isLeaving, type UserDelegation } from '@/database/delegations/userDelegation';
import type { UsdRateMap } from '@/database/prices/coinPrice';
import { getSymbolOrUndefined } from '@/services/coins/coinLookup';
import { LombardDelegationPayloadType } from '@/services/lombard/lombardSources';
import {
  type CoinStakingInfo,
  isOffered,
  isUnknownOffer,
  type StakingValidator,
  selectMaxFiniteApy,
} from '@/state/stakingInfo';
import { readDecimal } from '@/utils/amounts';
import { BigNumber } from '@/utils/decimal';
import { lacksStep } from './missingSteps';
import { getPositionBrandName, getProviderBrandName, isV2StakingProduct } from './providers';
import { showPositions } from './sentPositions';
import { calculateFiatAmount, StakeAssetItemMapper, sumStaked } from './stakeAssets';

/** Which screens a product has: the general ones for validators, or a partner's own. */
export enum StakingScreenVersion {
  V1 = 'V1',
  V2 = 'V2',
}

/** The parameters that open a staking screen. */
export interface StakingTarget {
  coinType: CoinType;
  screenVersion?: StakingScreenVersion;
}

export interface EarnProduct extends StakingTarget {
  key: string;
  providerName: string;
  maxApy?: string;
  lockedDays: number;
}

export interface EarnProductGroup {
  symbol: string;
  representativeCoinType: CoinType;
  maxApy?: string;
  /** The offers couldn't be loaded. */
  hasError: boolean;
  /** The current wallet can't stake it, but a Uvo card can. */
  isUvoOnly: boolean;
  products: EarnProduct[];
}

export interface EarnBalanceRow extends StakingTarget {
  key: string;
  providerName: string;
  amount: string;
  reward?: string;
  /** The part that waits to be withdrawn, and earns nothing. */
  freeAmount?: string;
  /** The part that is unstaked, and can't be withdrawn yet. */
  leavingAmount?: string;
  /** A part of it lacks a signature, and earns nothing before. */
  isUnfinished?: boolean;
}

export interface EarnBalanceGroup {
  symbol: string;
  representativeCoinType: CoinType;
  totalStakedAmount: string;
  /** Absent if a price is unknown. */
  totalStakedFiatAmount?: string;
  totalRewardFiatAmount?: string;
  rows: EarnBalanceRow[];
}

/** All kinds of Bitcoin addresses are shown as Bitcoin. Coins of another release have no other name. */
export const getEarnSymbol = (coinType: CoinType): string =>
  coinType === CoinType.BTC86 ? 'BTC' : (getSymbolOrUndefined(coinType) ?? coinType);

const versionOf = (coinType: CoinType, brandName: string): StakingScreenVersion =>
  isV2StakingProduct(coinType, brandName) ? StakingScreenVersion.V2 : StakingScreenVersion.V1;

function groupBy<T>(items: readonly T[], keyOf: (item: T) => string): Map<string, T[]> {
  const groups = new Map<string, T[]>();
  for (const item of items) {
    const key = keyOf(item);
    groups.set(key, [...(groups.get(key) ?? []), item]);
  }
  return groups;
}

/** One product for a coin's partner, and one for all of its validators. */
function productsOf({ coinType, validators }: CoinStakingInfo): EarnProduct[] {
  const kindOf = (validator: StakingValidator) => {
    const brandName = getProviderBrandName(validator);
    return isV2StakingProduct(coinType, brandName) ? brandName : '';
  };
  return [...groupBy(validators, kindOf)].map(([brandName, own]) => ({
    key: `${coinType}/${brandName}`,
    coinType,
    screenVersion: versionOf(coinType, brandName),
    providerName: brandName,
    maxApy: selectMaxFiniteApy(own.filter(({ supportStake }) => supportStake).map(({ estAPY }) => estAPY)),
    lockedDays: own[0]?.lockedDays ?? 0,
  }));
}

export const countEarnProducts = (offers: readonly CoinStakingInfo[], symbol: string): number =>
  offers.filter(({ coinType }) => getEarnSymbol(coinType) === symbol).flatMap(productsOf).length;

interface Offers {
  stakingInfos: readonly CoinStakingInfo[];
  /** In coin units. Coins that the user owns come first. */
  balanceByLowercasedCoinType: ReadonlyMap<string, string>;
  stakingSupportedCoinTypes: readonly CoinType[];
}

export const EarnProductMapper = {
  mapEarnProductGroups({
    stakingInfos,
    balanceByLowercasedCoinType,
    stakingSupportedCoinTypes,
  }: Offers): EarnProductGroup[] {
    const hasBalance = (group: EarnProductGroup) =>
      group.products.some(({ coinType }) =>
        readDecimal(balanceByLowercasedCoinType.get(coinType.toLowerCase()))?.gt(0),
      );
    const groups = [
      ...groupBy(stakingInfos.filter(isOffered), ({ coinType }) => getEarnSymbol(coinType)),
    ].map(([symbol, infos]): EarnProductGroup => {
      const canStake = ({ coinType }: { coinType: CoinType }) =>
        includes(stakingSupportedCoinTypes, coinType);
      const own = infos.filter(canStake);
      const products = (own.length ? own : infos).flatMap(productsOf);
      return {
        symbol,
        representativeCoinType: infos[0]?.coinType ?? '',
        maxApy: selectMaxFiniteApy(products.map(({ maxApy }) => maxApy)),
        hasError: infos.every(isUnknownOffer),
        isUvoOnly: !own.length,
        products: products.sort((a, b) => sortByMaxEstAPY({ maxEstAPY: a.maxApy }, { maxEstAPY: b.maxApy })),
      };
    });
    const rankOf = (group: EarnProductGroup) => (group.isUvoOnly ? 2 : hasBalance(group) ? 0 : 1);
    return groups.sort(
      (a, b) => rankOf(a) - rankOf(b) || sortByMaxEstAPY({ maxEstAPY: a.maxApy }, { maxEstAPY: b.maxApy }),
    );
  },
};

interface Positions {
  delegations: readonly UserDelegation[];
  usdRateMap: UsdRateMap;
  fiatRate: string | undefined;
}

const keyOf = (row: UserDelegation): string =>
  `${row.coinType}/${versionOf(row.coinType, getPositionBrandName(row))}`;

/** Unstaked, and not back yet. What a vault hasn’t paid out in time doesn’t come: its owner has to act. */
const isComingBack = (row: UserDelegation): boolean =>
  row.payloadType === LombardDelegationPayloadType.Unstake ||
  (isLeaving(row) && !isFree(row) && !lacksStep(row, Date.now()));

/** As they are known here: what was sent a moment ago may still be listed as it was. */
const selectShown = (delegations: readonly UserDelegation[]): UserDelegation[] =>
  [...groupBy(delegations, ({ coinType }) => coinType).values()].flatMap(own => showPositions(own).listed);

export const EarnBalanceGroupMapper = {
  /** The same positions that count in the wallet's total, the most valuable first. */
  mapEarnBalanceGroups({ delegations, usdRateMap, fiatRate }: Positions): EarnBalanceGroup[] {
    const counted = delegations.filter(({ excludeFromStakedTotal }) => !excludeFromStakedTotal);
    const shown = selectShown(delegations);
    const groups = [...groupBy(counted, ({ coinType }) => getEarnSymbol(coinType))].map(
      ([symbol, own]): EarnBalanceGroup => {
        const assets = StakeAssetItemMapper.mapStakeAssetItems(own, usdRateMap, fiatRate);
        const rewards = assets.map(({ coinType, totalRewardAmount }) =>
          totalRewardAmount
            ? calculateFiatAmount(totalRewardAmount, usdRateMap.find(coinType), fiatRate)
            : '0',
        );
        const rows = [...groupBy(own, keyOf)].map(([key, [first, ...more]]): EarnBalanceRow => {
          const all = first ? [first, ...more] : [];
          const [asset] = StakeAssetItemMapper.mapStakeAssetItems(all, usdRateMap, fiatRate);
          const coinType = first?.coinType ?? '';
          const brandName = first ? getPositionBrandName(first) : '';
          const current = shown.filter(row => keyOf(row) === key);
          return {
            key,
            coinType,
            screenVersion: first && versionOf(coinType, brandName),
            // Undefined if there are several providers.
            providerName: more.every(row => getPositionBrandName(row) === brandName) ? brandName : '',
            amount: asset?.totalStakedAmount ?? '0',
            reward: asset?.totalRewardAmount,
            freeAmount: sumStaked(current.filter(isFree)),
            leavingAmount: sumStaked(current.filter(isComingBack)),
            isUnfinished: current.some(row => lacksStep(row, Date.now())),
          };
        });
        const isSomething = ({ amount, reward = '0' }: EarnBalanceRow) =>
          Number(amount) || Number(reward) > 0;
        return {
          symbol,
          representativeCoinType: own[0]?.coinType ?? '',
          totalStakedAmount: BigNumber.sum(0, ...rows.map(({ amount }) => amount)).toFixed(),
          totalStakedFiatAmount: StakeAssetItemMapper.sumStakeAssetItems(assets),
          totalRewardFiatAmount: rewards.includes(undefined)
            ? undefined
            : BigNumber.sum(0, ...rewards.map(value => value ?? 0)).toFixed(2),
          // The list may still have what is back in the balance.
          rows: rows.filter(isSomething),
        };
      },
    );
    return groups
      .filter(({ rows }) => rows.length)
      .sort((a, b) => Number(b.totalStakedFiatAmount ?? 0) - Number(a.totalStakedFiatAmount ?? 0));
  },

  /** If one amount is unknown, the total is too. */
  mapEarnBalanceTotal(groups: readonly EarnBalanceGroup[]): {
    stakedFiatAmount?: string;
    rewardFiatAmount?: string;
  } {
    const sum = (values: (string | undefined)[]) =>
      values.includes(undefined)
        ? undefined
        : BigNumber.sum(0, ...values.map(value => value ?? 0)).toFixed(2);
    return {
      stakedFiatAmount: sum(groups.map(({ totalStakedFiatAmount }) => totalStakedFiatAmount)),
      rewardFiatAmount: sum(groups.map(({ totalRewardFiatAmount }) => totalRewardFiatAmount)),
    };
  },
};

export const findGroup = (
  groups: readonly EarnProductGroup[],
  symbol: string,
): EarnProductGroup | undefined => groups.find(group => equalIgnoreCase(group.symbol, symbol));
