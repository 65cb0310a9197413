/** From a request to the outputs that it spends and makes: the same for the phone's keys and for cards. */
import type { UtxoPayment } from 'coin-packages/bitcoin/library';
import { getMainCoin, isBtcCoin, isBtcToken } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { btcToSatoshi, checkAmountWithDustThreshold, checkChangeWithDustThreshold } from '@/coins/dust';
import { BTC_MINIMUM_REQUIRED_SENT_AMOUNT_OR_REMAINING_BALANCE } from '@/coins/minimums.table';
import { UtxoPendingError } from '@/coins/transactionErrors';
import { BigNumber } from '@/utils/decimal';
import { type BtcRawData, getBtcSequence } from './btcRawData';
import { sumOf } from './coinSelect';
import { BitcoinAddressType, NETWORKS, readBitcoinAddress } from './readAddress';
import { requireUtxoCoin } from './utxoCoins';

/** A fraction of the smallest unit is cut off. */
export const toSatoshi = (amount: string) => BigInt(btcToSatoshi(amount).toFixed(0, BigNumber.ROUND_DOWN));

/** QR codes hold addresses in capitals, and cards know them in small letters only. */
export const normalizeBitcoinAddress = (address: string): string =>
  /^(BC1|LTC1)/i.test(address) ? address.toLowerCase() : address;

/** What the recipient's output is worth, in the smallest unit: tokens of the Omni layer travel with the least there can be. */
export const getSatoshiAmountIncludeDust = (coinType: CoinType, amount: string): bigint =>
  toSatoshi(isBtcToken(coinType) ? BTC_MINIMUM_REQUIRED_SENT_AMOUNT_OR_REMAINING_BALANCE : amount);

const { P2PKH, P2SH, P2WPKH } = BitcoinAddressType;

/**
 * The coin type whose dust threshold a payment has to reach. It rises with what the recipient will pay to spend it: an old
 * address asks for more than a taproot one.
 */
export function findDustRule(coinType: CoinType, toAddress: string): CoinType {
  if (!isBtcCoin(coinType)) return coinType;
  const type = readBitcoinAddress(toAddress, NETWORKS.bitcoin);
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
      // USDT have as many decimals as Bitcoin there.
      token: isBtcToken(rawData.coinType) ? toSatoshi(amount) : undefined,
    },
    change: change ? { ...owner, value: change } : undefined,
  };
}
