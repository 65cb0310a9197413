/** Amounts of Bitcoin and similar coins. Nodes don't relay outputs below the dust threshold. */
import { BigNumber } from '@/utils/decimal';
import { CoinMap, coinTypeToCoinMap } from './coins.table';
import { getMainCoin } from './coinType';
import { CoinType } from './coinType.table';
import * as minimums from './minimums.table';
import { FeeTooLowError, InvalidFeeError, UtxoPendingError } from './transactionErrors';

type Amount = string | number | BigNumber;

/** All of these coins have 8 decimals. */
const DECIMALS = CoinMap[CoinType.BTC].decimals;

/** An empty value counts as 0. */
export const satoshiToBtc = (value?: Amount): BigNumber => new BigNumber(value || 0).shiftedBy(-DECIMALS);

export const btcToSatoshi = (value?: Amount): BigNumber => new BigNumber(value || 0).shiftedBy(DECIMALS);

/** For callers that add a fee to an amount as text. */
export const calculateValidFee = (amount: Amount, fee: Amount = '0'): string =>
  new BigNumber(amount).plus(fee).toFixed();

const THRESHOLDS: Readonly<Record<CoinType, string>> = {
  [CoinType.BTC86]: minimums.BTC_TAPROOT_MINIMUM_REQUIRED_SENT_AMOUNT_OR_REMAINING_BALANCE,
  [CoinType.BTC84]: minimums.BTC_SEGWIT_MINIMUM_REQUIRED_SENT_AMOUNT_OR_REMAINING_BALANCE,
  [CoinType.BTC]: minimums.BTC_MINIMUM_REQUIRED_SENT_AMOUNT_OR_REMAINING_BALANCE,
  [CoinType.BTC49]: minimums.BTC_MINIMUM_REQUIRED_SENT_AMOUNT_OR_REMAINING_BALANCE,
  [CoinType.BCH]: minimums.BTC_MINIMUM_REQUIRED_SENT_AMOUNT_OR_REMAINING_BALANCE,
  [CoinType.ZEN]: minimums.BTC_MINIMUM_REQUIRED_SENT_AMOUNT_OR_REMAINING_BALANCE,
  [CoinType.LTC]: minimums.LTC_MINIMUM_REQUIRED_SENT_AMOUNT_OR_REMAINING_BALANCE,
  [CoinType.DOGE]: minimums.DOGE_MINIMUM_REQUIRED_SENT_AMOUNT_OR_REMAINING_BALANCE,
  [CoinType.KAS]: minimums.KAS_MINIMUM_REQUIRED_SENT_AMOUNT_OR_REMAINING_BALANCE,
  [CoinType.ZEC]: minimums.ZEC_MINIMUM_REQUIRED_SENT_AMOUNT_OR_REMAINING_BALANCE,
};

export const CoinStandardUtils = {
  /** In coin units. Tokens have their chain's threshold. */
  getDustThresholdInBtcFamily(coinType: CoinType): string {
    const threshold = THRESHOLDS[getMainCoin(coinType)];
    if (!threshold) throw new Error(`getDustThresholdInBtcFamily not support coinType=${coinType}`);
    return threshold;
  },
};

const symbolOf = (coinType: CoinType) => coinTypeToCoinMap[getMainCoin(coinType)]?.symbol;

/** The amount is in the smallest unit. */
export function checkAmountWithDustThreshold(coinType: CoinType, amount: Amount): void {
  const threshold = CoinStandardUtils.getDustThresholdInBtcFamily(coinType);
  if (btcToSatoshi(threshold).lte(amount)) return;
  throw new InvalidFeeError(
    `Insufficient amount=${amount} sat, the amount must exceed ${threshold} ${symbolOf(coinType)}.`,
  );
}

/** The change is in the smallest unit, the fee in coin units. Change below the threshold is added to the fee. */
export function checkChangeWithDustThreshold(
  coinType: CoinType,
  change: Amount | undefined,
  fee: Amount,
): void {
  const value = satoshiToBtc(change);
  if (value.isZero()) return;
  if (value.gte(CoinStandardUtils.getDustThresholdInBtcFamily(coinType))) return;
  throw new FeeTooLowError(
    `Insufficient change=${change} sat, the fee must exceed ${value.plus(fee).toFixed()} ${symbolOf(coinType)}.`,
  );
}

/** The amount is in coin units, the values of the outputs are in the smallest unit. */
export function checkUtxoBalanceOrThrow(amount: Amount, utxos: readonly { value: Amount }[]): void {
  const balance = utxos.reduce((sum, { value }) => sum.plus(satoshiToBtc(value)), new BigNumber(0));
  if (balance.gte(amount)) return;
  throw new UtxoPendingError(
    `checkUtxoBalanceOrThrow: utxos balance isn't enough. transferAmount=${amount} utxos=${JSON.stringify(utxos)}`,
    balance.toFixed(DECIMALS),
  );
}

/** The x coordinate of a public key, as used by taproot (BIP-340). */
export function toXOnly(publicKey: Uint8Array | undefined): Uint8Array {
  if (!publicKey) throw new Error('Invalid public key');
  return publicKey.length === 32 ? publicKey : publicKey.subarray(1, 33);
}
