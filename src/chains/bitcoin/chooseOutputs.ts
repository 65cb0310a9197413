import { isBtcToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { btcToSatoshi, satoshiToBtc } from '@/coins/dust';
import { BigNumber } from '@/utils/decimal';
import type { BtcFee, BtcRawData } from './btcRawData';
import { coinSelect } from './coinSelect';
import { getSatoshiAmountIncludeDust } from './payment';
import { findLostOutputs } from './places';
import type { UnspentOutput } from './unspent';
import type { SizeModel } from './utxoCoins';

export interface Choice extends Omit<BtcFee, 'symbol'> {
  vSize: number;
  /** Change below the dust limit, which is included in the fee. In coin units. */
  dust: string;
  isEnough: boolean;
}

/** Selects the outputs to spend, and calculates the fee. The rate is in coin units per byte. */
export function chooseOutputs(
  mainCoinType: CoinType,
  { coinType, amount, fromAddress, isMax, isReplacement }: BtcRawData,
  utxos: UnspentOutput[],
  feeRate: string,
  size?: SizeModel,
  mostInputs?: number,
): Choice {
  const { fee, inputs, vSize, dust } = coinSelect<UnspentOutput>({
    coinType: isBtcToken(coinType) ? coinType : mainCoinType,
    utxos,
    amount: getSatoshiAmountIncludeDust(coinType, amount),
    feeRate: BigInt(btcToSatoshi(feeRate).toFixed(0, BigNumber.ROUND_CEIL)),
    spendAll: isMax && !isBtcToken(coinType),
    keepAll: isReplacement,
    size,
    mostInputs,
    isFirst: findLostOutputs({ mainCoinType, fromAddress }),
  });
  return {
    amount: satoshiToBtc(String(fee)).toFixed(),
    feeRate,
    utxos,
    selectedUtxos: inputs ?? utxos,
    vSize,
    dust: satoshiToBtc(String(dust)).toFixed(),
    // In a replacement, a higher fee may reduce the recipient's amount.
    isEnough: !!inputs || !!isReplacement,
  };
}
