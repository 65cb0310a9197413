/** The terms of the partner's vault: those from the backend, and those that never change. */
import { selectGauntletValidators } from '@/chains/ethereum/gauntletContracts';
import type { CoinType } from '@/coins/coinType.table';
import { Config } from '@/platform/config/config';
import { getDecimal, getSymbol } from '@/services/coins/coinLookup';
import {
  GAUNTLET_TEST_MIN_STAKE_AMOUNT_IS_ZERO_KEY,
  isSwitchedOn,
} from '@/services/staking/developerSwitches';
import { getProviderBrandName, ProviderName } from '@/services/staking/providers';
import { type CoinStakingInfo, selectMaxFiniteApy } from '@/state/stakingInfo';
import { i18n } from '@/ui/i18n/i18n';
import { readDecimal } from '@/utils/amounts';
import { BigNumber } from '@/utils/decimal';
import type { FaqItem } from '../shared/FaqCollapseListView';

type Offer = CoinStakingInfo | undefined;

/** According to the partner, orders are filled within this time. */
export const GAUNTLET_ESTIMATED_COMPLETION_HOURS = 12;

/** Undefined if the partner's address isn't set. */
export function getGauntletTermsUrl(): string | undefined {
  const site = Config.getGauntletWebUrl();
  // The leading slash replaces any path of the configured site: one that ends in /app still leads
  // to /tos at the root. The site must be an absolute URL, otherwise the constructor throws.
  return site ? new URL('/tos', site).href : undefined;
}

export const selectOpenValidators = (offer: Offer) =>
  selectGauntletValidators(offer).filter(({ supportStake }) => supportStake);

/**
 * Name and icon come from the first open validator, but the APY is the highest among all open
 * ones, so the two can belong to different validators. With none open the name falls back to the
 * provider's own.
 */
export function getGauntletProvider(offer: Offer) {
  const open = selectOpenValidators(offer);
  const [first] = open;
  return {
    name: first ? getProviderBrandName(first) : ProviderName.Gauntlet,
    iconUrl: first?.iconUrl ?? undefined,
    apy: selectMaxFiniteApy(open.map(({ estAPY }) => estAPY)),
  };
}

/** In token units. Undefined if there is no minimum. */
export function getGauntletMinStakeAmount(offer: Offer): { amount: string; symbol: string } | undefined {
  const least = readDecimal(offer?.stakeRule.entryAmount);
  // A minimum that is missing, unreadable, zero or negative counts as none. The developer switch
  // has the same effect.
  if (!offer || !least?.gt(0) || isSwitchedOn(GAUNTLET_TEST_MIN_STAKE_AMOUNT_IS_ZERO_KEY)) return undefined;
  return { amount: least.toFixed(), symbol: getSymbol(offer.coinType) };
}

/** The minimum return for an amount, even if the price changes until then. */
export function calculateMinReceivedAmount(
  amount: string,
  ratio: string | number | null | undefined,
  decimals: number,
): string | undefined {
  const value = readDecimal(amount);
  const share = readDecimal(String(ratio ?? ''));
  // The share must be above 0 and at most 1. A ratio of 1.01 would promise more than was put in,
  // so it gives undefined, just as a missing one does.
  if (!value?.gt(0) || !share?.gt(0) || share.gt(1)) return undefined;
  // Rounded down, so that the minimum isn't raised by the rounding: 1.2345678 × 0.999 =
  // 1.2333332322, which becomes 1.233333 with 6 decimals. toFixed keeps small values out of
  // exponent notation.
  return value.times(share).decimalPlaces(decimals, BigNumber.ROUND_DOWN).toFixed();
}

export function getMinReceived(coinType: CoinType, offer: Offer, amount: string): string | undefined {
  // Looks at all of the vault's validators, not just the open ones, so a withdrawal can find its
  // ratio while deposits are closed. The first ratio that is set wins.
  const ratio = selectGauntletValidators(offer).find(({ minReceivedRatio }) => minReceivedRatio);
  return calculateMinReceivedAmount(amount, ratio?.minReceivedRatio, getDecimal(coinType));
}

/**
 * These numbers are part of the text keys: another question needs both a `_q_` and an `_a_` text.
 */
const QUESTIONS = [1, 2, 3, 4, 5] as const;

/**
 * A function rather than a constant, so the texts are looked up when it is called and not once at
 * import.
 */
export const getGauntletFaqItems = (): FaqItem[] =>
  QUESTIONS.map(number => ({
    id: String(number),
    title: i18n.t(`sk_gauntlet_faq_q_${number}`),
    content: i18n.t(`sk_gauntlet_faq_a_${number}`, { num: GAUNTLET_ESTIMATED_COMPLETION_HOURS }),
  }));
