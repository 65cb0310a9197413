/** Builds inputs and outputs from a request, for the software wallet and all cards. */
import { BITCOIN } from 'coin-packages/bitcoin/chains';
import type { UtxoPayment } from 'coin-packages/bitcoin/library';
import { getMainCoin, isBtcCoin, isBtcToken } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { btcToSatoshi, checkAmountWithDustThreshold, checkChangeWithDustThreshold } from '@/coins/dust';
import { BTC_MINIMUM_REQUIRED_SENT_AMOUNT_OR_REMAINING_BALANCE } from '@/coins/minimums.table';
import { UtxoPendingError } from '@/coins/transactionErrors';
import { BigNumber } from '@/utils/decimal';
import { type BtcRawData, getBtcSequence } from './btcRawData';
import { sumOf } from './coinSelect';
import { BitcoinAddressType, normalizeBitcoinAddress, readBitcoinAddress } from './readAddress';
import { requireUtxoCoin } from './utxoCoins';

/** Rounds down to whole satoshi. */
export const toSatoshi = (amount: string) => BigInt(btcToSatoshi(amount).toFixed(0, BigNumber.ROUND_DOWN));

/** The value of the recipient's output in satoshi. For Omni tokens, that is the dust limit. */
export const getSatoshiAmountIncludeDust = (coinType: CoinType, amount: string): bigint =>
  toSatoshi(isBtcToken(coinType) ? BTC_MINIMUM_REQUIRED_SENT_AMOUNT_OR_REMAINING_BALANCE : amount);

const { P2PKH, P2SH, P2WPKH } = BitcoinAddressType;

/**
 * The coin type whose dust limit applies. It depends on the recipient's address: outputs that cost more to spend have a
 * higher limit.
 */
export function findDustRule(coinType: CoinType, toAddress: string): CoinType {
  if (!isBtcCoin(coinType)) return coinType;
  const type = readBitcoinAddress(toAddress, BITCOIN.network);
  if (type === P2PKH || type === P2SH) return CoinType.BTC;
  return coinType === CoinType.BTC84 && type !== P2WPKH ? CoinType.BTC86 : coinType;
}

export function toPayment(
  rawData: BtcRawData,
  addressIndex: number,
  sequence = getBtcSequence(rawData),
): UtxoPayment {
  const coinType = getMainCoin(rawData.coinType);
  const { scriptType, purpose } = requireUtxoCoin(coinType);
  const { fee, amount, toAddress } = rawData;
  if (!fee?.amount) throw new Error('BitcoinSdkAdapter feeAmount not found.');
  if (!Number(fee.feeRate)) throw new Error('BitcoinSdkAdapter feeRate not found.');
  if (!fee.selectedUtxos) throw new Error('BitcoinSdkAdapter selectedUtxos not found.');
  if (!fee.selectedUtxos.length)
    throw new UtxoPendingError('Some funds are pending confirmation and cannot be spent yet');

  const value = getSatoshiAmountIncludeDust(rawData.coinType, amount);
  const change = sumOf(fee.selectedUtxos) - value - toSatoshi(fee.amount);
  if (change < 0n) throw new Error('BitcoinSdkAdapter >>> the outputs do not cover amount and fee');
  checkAmountWithDustThreshold(findDustRule(coinType, toAddress), String(value));
  checkChangeWithDustThreshold(coinType, String(change), fee.amount);

  const owner = { addressIndex, purposeIndex: purpose };
  return {
    scriptType,
    inputs: fee.selectedUtxos.map(utxo => ({
      ...owner,
      preTxHash: utxo.txId,
      preIndex: Number(utxo.output_no),
      preValue: utxo.value,
      sequence,
    })),
    output: {
      address: normalizeBitcoinAddress(toAddress),
      value,
      // USDT on Omni has 8 decimals, like Bitcoin.
      token: isBtcToken(rawData.coinType) ? toSatoshi(amount) : undefined,
    },
    change: change ? { ...owner, value: change } : undefined,
  };
}
