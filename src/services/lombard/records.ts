/** The partner's responses. */
import * as v from 'valibot';
import { BigNumber } from '@/utils/decimal';
import { amount, decimal, figure, hexId, maybe, type Read } from '@/utils/schema';

export enum BasculeStatus {
  unreported = 'unreported',
  reported = 'reported',
  withdrawn = 'withdrawn',
}

/**
 * `BTCTokenRatio` is the BTC for one LBTC, the other field the LBTC for one BTC. The two must match, so a wrong figure
 * is noticed.
 */
export const exchangeRatio = v.pipe(
  v.object({ BTCTokenRatio: amount, tokenBTCRatio: amount }),
  v.check(
    ({ BTCTokenRatio, tokenBTCRatio }) =>
      new BigNumber(BTCTokenRatio).times(tokenBTCRatio).minus(1).abs().lt(0.01),
    'two ratios that contradict each other',
  ),
);
export const rates = v.object({ LBTC: maybe(exchangeRatio) });
export type ExchangeRatio = Read<typeof exchangeRatio>;

export const fees = v.object({
  /** In BTC, for issuing LBTC. */
  mintingFee: amount,
  /** In LBTC, for returning BTC. The minimum is in LBTC too. */
  redeemFee: amount,
  minRedeemAmount: amount,
});
export type LombardFees = Read<typeof fees>;

/** A fraction: 0.012 is 1.2 %. */
export const yieldAnswer = v.object({ estimatedApy: maybe(decimal) });

/** The fee that the user allowed the partner to take for sending LBTC. Times are in seconds since 1970. */
export const networkFeeSignature = v.object({
  signature: maybe(v.string()),
  expirationDate: maybe(v.union([v.string(), v.number()])),
});
export type NetworkFeeSignature = Read<typeof networkFeeSignature>;

export const depositAddress = v.object({ btcAddress: maybe(v.string()) });

/** The service leaves out fields that are false. */
const flag = v.optional(v.nullable(v.boolean(), false), false);

const deposit = v.object({
  /** A Bitcoin transaction. */
  txHash: hexId,
  /** In satoshi. */
  amount,
  isClaimed: flag,
  /** Seconds. */
  notarizationWaitDur: maybe(figure),
  /** The proof that the contract needs before it issues LBTC. */
  rawPayload: maybe(v.string()),
  proof: maybe(v.string()),
  basculeStatus: maybe(v.string()),
});
export type LombardDeposit = Read<typeof deposit>;

const unstake = v.object({
  /** An Ethereum transaction. */
  txHash: hexId,
  fromAddress: v.string(),
  toAddress: v.string(),
  /** LBTC, in its smallest unit. */
  amount,
  isPaid: flag,
});
export type LombardUnstake = Read<typeof unstake>;

// If one entry is unreadable, the whole list is rejected: otherwise somebody's money would seem to be gone.
export const deposits = v.object({ deposits: v.array(deposit) });
export const unstakes = v.object({ unstakes: v.array(unstake) });

/** Still valid in its last second. */
export function isNetworkFeeSignatureExpired(
  { expirationDate }: NetworkFeeSignature,
  now = Date.now(),
): boolean {
  if (!expirationDate) return true;
  return Math.floor(now / 1000) > Number.parseInt(String(expirationDate), 10);
}
