/*
 * Describes the backend's staking offers as schemas and converts a parsed offer into the app's
 * CoinStakingInfo. The chain's symbol and the token ID give the coin type, which then decides the
 * waiting days and the shape of the stake rule. Errors arrive already parsed and are matched by
 * the chain's symbol, adding either the nominator limit or a message. The best APY is taken from
 * the mapped validators, so they have to be mapped first.
 */
import * as v from 'valibot';
import { getCoinTypeForCryptoCurrencyApi } from '@/coins/backendSymbols';
import { getTokenType } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import {
  type CoinStakingInfo,
  type StakeRule,
  type StakingValidator,
  selectMaxFiniteApy,
} from '@/state/stakingInfo';
import { amount, decimal, figure, listOf, maybe, name, picture, type Read } from '@/utils/schema';
import type { StakingInfoError } from './stakingInfoErrors';
import { WAITING_DAYS } from './waitingDays';

const apiValidator = v.object({
  name,
  address: maybe(v.array(v.string())),
  estAPY: maybe(decimal),
  lockedDays: maybe(figure),
  iconUrl: maybe(picture),
  supportStake: maybe(v.boolean()),
  minReceivedRatio: maybe(decimal),
});

/** One offer in the backend's response. */
export const apiStakingInfo = v.object({
  cryptoCurrency: v.string(),
  tokenId: v.nullish(v.string()),
  stakeRule: maybe(
    v.object({
      entryAmount: maybe(amount),
      depositFee: maybe(amount),
      exclusive: maybe(v.object({ nominationLowest: maybe(amount) })),
    }),
  ),
  validator: maybe(listOf('validators', apiValidator)),
});
export type ApiStakingInfo = Read<typeof apiStakingInfo>;
type ApiValidator = Read<typeof apiValidator>;

/** A name may contain a protocol after the provider: "kiln:aave". */
const mapValidatorName = (name: string): string => name.split(':')[0] ?? name;
/**
 * "kiln:aave" gives "AAVE", and plain "kiln" gives undefined. Only the provider's part keeps its
 * case.
 */
const mapValidatorProtocol = (name: string): string | undefined => name.split(':')[1]?.toUpperCase();

/**
 * WAITING_DAYS wins over the backend: DOT gets 2 days even if the response says 28. Without either
 * figure it is 0. A missing APY becomes empty text, which the search for the best one skips, and a
 * missing supportStake counts as false.
 */
const mapValidator = (validators: ApiValidator[] | undefined, coinType: CoinType): StakingValidator[] =>
  (validators ?? []).map(validator => ({
    name: mapValidatorName(validator.name),
    protocol: mapValidatorProtocol(validator.name),
    address: validator.address ?? [],
    estAPY: validator.estAPY ?? '',
    lockedDays: WAITING_DAYS[coinType] ?? validator.lockedDays ?? 0,
    iconUrl: validator.iconUrl ?? null,
    supportStake: !!validator.supportStake,
    minReceivedRatio: validator.minReceivedRatio ?? null,
  }));

function mapStakeRule(
  rule: ApiStakingInfo['stakeRule'],
  coinType: CoinType,
  hasTooManyNominators: boolean,
): StakeRule {
  const entryAmount = rule?.entryAmount ?? undefined;
  if (coinType === CoinType.DOT || coinType === CoinType.KSM) {
    const nominationLowestAmount = rule?.exclusive?.nominationLowest ?? '0';
    // Only this branch passes the nominator limit on; the rules of other coins don't carry it.
    return { entryAmount, nominationLowestAmount, hasTooManyNominators };
  }
  if (coinType === CoinType.ADA) {
    // If the deposit is missing, the wallet reserves what the chain currently requires.
    return { entryAmount: entryAmount ?? '0', depositFee: rule?.depositFee ?? undefined };
  }
  return { entryAmount };
}

function mapCoinTypeFromStakingInfo(cryptoCurrency: string, tokenId?: string | null): CoinType {
  const mainCoin = getCoinTypeForCryptoCurrencyApi(cryptoCurrency);
  // The ID is lowercased just for the lookup, and the offer keeps the backend's spelling. A null
  // or empty ID means the chain's own coin.
  return tokenId ? getTokenType(mainCoin, tokenId.toLowerCase()) : mainCoin;
}

/**
 * Closed validators are dropped before comparing: with 9 closed and 5 and 4.2 open, the result is
 * "5". It is undefined if no open validator has a finite APY.
 */
const maxEstApy = (validators: StakingValidator[]): string | undefined =>
  selectMaxFiniteApy(validators.filter(({ supportStake }) => supportStake).map(({ estAPY }) => estAPY));

/** An error applies to a whole chain: its coin and its tokens. */
const getError = (cryptoCurrency: string, errors: StakingInfoError[]): StakingInfoError | undefined =>
  errors.find(({ coinSymbol }) => coinSymbol === cryptoCurrency);

export const ReduxStakingInfoMapper = {
  mapCoinTypeFromStakingInfo,
  maxEstApy,
  mapStakeRule,
  mapValidator,
  mapValidatorName,
  mapValidatorProtocol,
  getError,

  mapCoinStakingInfoFromApiStakingInfo(info: ApiStakingInfo, errors: StakingInfoError[]): CoinStakingInfo {
    const { cryptoCurrency, tokenId } = info;
    const coinType = mapCoinTypeFromStakingInfo(cryptoCurrency, tokenId);
    // If a chain has several errors, the first in the list decides both the limit and the message.
    const failure = getError(cryptoCurrency, errors);
    const validators = mapValidator(info.validator, coinType);
    return {
      coinType,
      cryptoCurrency,
      ...(tokenId && { tokenId }),
      stakeRule: mapStakeRule(info.stakeRule, coinType, !!failure?.hasTooManyNominators),
      validators,
      maxEstAPY: maxEstApy(validators),
      ...(failure?.error && { errorMsg: failure.error.message }),
    };
  },
};
