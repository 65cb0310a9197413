import { isBtcToken } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { btcToSatoshi, satoshiToBtc } from '@/coins/dust';
import { signedPayments } from '@/services/payments/signedPayments';
import { readDecimal } from '@/utils/amounts';
import { BigNumber } from '@/utils/decimal';
import type { BtcFee, BtcRawData } from './btcRawData';
import { coinSelect, type Selection, sumOf } from './coinSelect';
import { getSatoshiAmountIncludeDust } from './payment';
import { findLostOutputs, placeOfOutput } from './places';
import type { UnspentOutput } from './unspent';
import type { SizeModel } from './utxoCoins';

export interface Choice extends Omit<BtcFee, 'symbol'> {
  vSize: number;
  /** Change below the dust limit, which is included in the fee. In coin units. */
  dust: string;
  isEnough: boolean;
}

/**
 * How many times the fee it may cost to leave alone what strangers have paid and no block has yet: if they take it back, or
 * speed it up, a payment that spends it is gone with it.
 */
const WORTH_WAITING = 3n;

const isUncertain = ({ isWaiting, txId }: UnspentOutput): boolean =>
  !!isWaiting && !signedPayments.find(txId);

/**
 * Each signature of a card for Dogecoin covers one input alone, and all outputs. From two payments with the same outputs,
 * anybody could make one that spends the inputs of both, and what it doesn't pay would be lost as a fee. Change that waits for
 * its block may come from another phone's payment.
 */
const canBeJoined = (
  { inputs = [], fee, change }: Selection<UnspentOutput>,
  utxos: UnspentOutput[],
): boolean =>
  signedPayments.hasPaid(String(sumOf(inputs) - fee), inputs.map(placeOfOutput)) ||
  utxos.some(({ isWaiting, value }) => isWaiting && BigInt(value) === change);

/** Selects the outputs to spend, and calculates the fee. The rate is in coin units per byte. */
export function chooseOutputs(
  mainCoinType: CoinType,
  { coinType, amount, fromAddress, isMax, speedsUp }: BtcRawData,
  utxos: UnspentOutput[],
  feeRate: string,
  size?: SizeModel,
  mostInputs?: number,
): Choice {
  if (!readDecimal(feeRate)?.gte(0)) throw new Error('coinSelect >>> Fee rate is not finite!');
  const isFirst = findLostOutputs({ mainCoinType, fromAddress });
  const spendAll = isMax && !isBtcToken(coinType);
  const selectFrom = (offered: UnspentOutput[], moreFee = 0n): Selection<UnspentOutput> => {
    const selection = coinSelect<UnspentOutput>({
      coinType: isBtcToken(coinType) ? coinType : mainCoinType,
      utxos: offered,
      amount: getSatoshiAmountIncludeDust(coinType, amount),
      feeRate: BigInt(btcToSatoshi(feeRate).toFixed(0, BigNumber.ROUND_CEIL)),
      moreFee,
      spendAll,
      keepAll: !!speedsUp,
      size,
      mostInputs,
      isFirst,
    });
    // Otherwise, the fee is what is left.
    const canRise = mainCoinType === CoinType.DOGE && (spendAll || selection.change > 0n);
    return canRise && canBeJoined(selection, utxos) ? selectFrom(offered, moreFee + 1n) : selection;
  };
  const usual = selectFrom(utxos);
  const isRisky = !spendAll && !speedsUp && !!usual.inputs?.some(isUncertain);
  const safe = isRisky ? selectFrom(utxos.filter(utxo => isFirst(utxo) || !isUncertain(utxo))) : usual;
  const cheap = safe.inputs && safe.fee <= WORTH_WAITING * usual.fee ? safe : usual;
  // As long as nobody spends the change of a payment that waits, it can be sped up.
  const isHanging = !spendAll && !speedsUp && !!cheap.inputs?.some(({ isWaiting }) => isWaiting);
  const settled = isHanging ? selectFrom(utxos.filter(utxo => isFirst(utxo) || !utxo.isWaiting)) : cheap;
  const { fee, inputs, vSize, dust } = settled.inputs && settled.fee <= cheap.fee ? settled : cheap;
  return {
    amount: satoshiToBtc(String(fee)).toFixed(),
    feeRate,
    utxos,
    selectedUtxos: inputs ?? utxos,
    vSize,
    dust: satoshiToBtc(String(dust)).toFixed(),
    // In a replacement, a higher fee may reduce the recipient's amount.
    isEnough: !!inputs || !!speedsUp,
  };
}
