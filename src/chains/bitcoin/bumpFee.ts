/** Fee bumping: replaces a pending payment by one that spends the same outputs with a higher fee (BIP 125). */
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, concatBytes, hexToBytes } from '@noble/hashes/utils.js';
import type { CoinType } from '@/coins/coinType.table';
import { btcToSatoshi, CoinStandardUtils, satoshiToBtc } from '@/coins/dust';
import type { BitcoinTransactionDetail } from '@/services/history/historyQuery';
import { BigNumber } from '@/utils/decimal';
import { TxOrigin } from '../wallet/rawData';
import type { BtcRawData } from './btcRawData';
import type { UnspentOutput } from './unspent';

/** Amounts are in BTC, rates in satoshi for each virtual byte. */
export interface BumpFeeData {
  /** The outputs that the pending payment spends. The replacement has to spend all of them. */
  utxos: UnspentOutput[];
  totalInputAmount: string;
  currentFee: string;
  currentFeeRate: string;
  currentAmount: string;
  higherFee: string;
  higherFeeRate: string;
  /** The minimum fee for a replacement. */
  lowestFee: string;
  isRBF: boolean;
}

type Detail = Pick<BitcoinTransactionDetail, 'vin' | 'vout' | 'vSize' | 'fee' | 'isRBF'>;

/** The output script of an address, in hex. */
export type ToScript = (address: string) => string;

const sum = (values: string[]) => BigNumber.sum(0, ...values).toFixed();

const isOneOf = (names: string[], scriptPubKey: string) => names.includes(scriptPubKey.toLowerCase());

/** The backend names an output by its script or by its address. */
const namesOf = (address: string, script: string) => [address.toLowerCase(), script.toLowerCase()];

export const BumpFeeDataMapper = {
  fromTransactionDetail(
    detail: Detail,
    networkRate: string,
    decimals: number,
    toScript: ToScript,
  ): BumpFeeData {
    const { vin, vout, vSize, fee, isRBF } = detail;
    const utxos = vin.map(input => BumpFeeDataMapper.mapInputUtxo(input, toScript));
    const currentFeeRate = BumpFeeDataMapper.calculateCurrentFeeRate(fee, vSize);
    const higherFeeRate = BumpFeeDataMapper.calculateHigherFeeRate(currentFeeRate, networkRate);
    // One satoshi more for each virtual byte of the replacement: other signatures may make it a byte longer an input.
    const lowestFee = new BigNumber(fee).plus(satoshiToBtc(vSize + vin.length));
    const higherFee = BumpFeeDataMapper.calculateHigherFee(higherFeeRate, currentFeeRate, fee, decimals);
    return {
      utxos,
      totalInputAmount: sum(vin.map(({ value }) => value)),
      currentFee: fee,
      currentFeeRate,
      currentAmount: BumpFeeDataMapper.calculateCurrentAmount(utxos, vout),
      higherFee: BigNumber.max(higherFee, lowestFee).toFixed(),
      higherFeeRate,
      lowestFee: lowestFee.toFixed(),
      isRBF,
    };
  },

  mapInputUtxo({ addresses, txId, value, vout }: Detail['vin'][number], toScript: ToScript): UnspentOutput {
    const [address = ''] = addresses ?? [];
    const satoshi = btcToSatoshi(value).toFixed(0);
    return { address, txId, output_no: String(vout), value: satoshi, script_hex: toScript(address) };
  },

  /** The sum of all outputs that don't belong to the sender. */
  calculateCurrentAmount(utxos: UnspentOutput[], vout: Detail['vout']): string {
    const own = utxos.flatMap(({ address, script_hex }) => namesOf(address, script_hex));
    return sum(vout.filter(output => !isOneOf(own, output.scriptPubKey)).map(({ value }) => value));
  },

  calculateCurrentFeeRate: (fee: string, vSize: number): string =>
    btcToSatoshi(fee).div(vSize).toFixed(2, BigNumber.ROUND_HALF_UP),

  /** The higher of the network's rate and the current one plus 10 %; at least 1 more than before. */
  calculateHigherFeeRate(currentRate: string, networkRate: string): string {
    const higher = BigNumber.max(new BigNumber(currentRate).times(1.1), networkRate);
    const least = new BigNumber(currentRate).plus(1);
    return (higher.lt(least) ? least : higher).toFixed();
  },

  calculateHigherFee: (higherRate: string, currentRate: string, fee: string, decimals: number): string =>
    new BigNumber(higherRate).div(currentRate).times(fee).toFixed(decimals, BigNumber.ROUND_HALF_UP),
};

/** The amount that is left for the recipient. */
export function calculateNewSendingAmount(amount: string, fee: string, totalInputAmount: string): string {
  if (new BigNumber(amount).plus(fee).lte(totalInputAmount)) return amount;
  return BigNumber.max(new BigNumber(totalInputAmount).minus(fee), 0).toFixed();
}

/** Amount and fee of a replacement, and why they aren't possible. Change below the dust limit is added to the fee. */
export function settleReplacement(
  coinType: CoinType,
  { currentAmount, totalInputAmount, lowestFee }: BumpFeeData,
  fee: string,
): { amount: string; fee: string; fault?: 'tooLow' | 'tooHigh' } {
  const amount = calculateNewSendingAmount(currentAmount, fee, totalInputAmount);
  const dust = CoinStandardUtils.getDustThresholdInBtcFamily(coinType);
  const change = new BigNumber(totalInputAmount).minus(amount).minus(fee);
  const settled = change.lt(dust) ? new BigNumber(totalInputAmount).minus(amount) : new BigNumber(fee);
  const fault = settled.lt(lowestFee) ? 'tooLow' : new BigNumber(amount).lt(dust) ? 'tooHigh' : undefined;
  return { amount, fee: settled.toFixed(), fault };
}

/**
 * Whether the payment can be rebuilt: it needs one sender, one recipient, and change to the sender. Another wallet app with the
 * same phrase may have created payments of other forms.
 */
export function isRepeatable(
  { utxos, currentAmount, higherFee, isRBF }: BumpFeeData,
  vout: Detail['vout'],
  { sender, recipient }: { sender: string; recipient: string },
  toScript: ToScript,
): boolean {
  const known = [...namesOf(sender, toScript(sender)), ...namesOf(recipient, toScript(recipient))];
  return (
    isRBF &&
    utxos.length > 0 &&
    utxos.every(({ address }) => address === sender) &&
    vout.every(({ scriptPubKey }) => isOneOf(known, scriptPubKey)) &&
    Number(currentAmount) > 0 &&
    // False if fee or size are missing.
    Number.isFinite(Number(higherFee))
  );
}

/** A later payment spends the change. Replacing this payment would silently cancel that one too. */
export const isChangeSpent = (vout: Detail['vout'], sender: string, toScript: ToScript): boolean =>
  vout.some(
    ({ isSpent, scriptPubKey }) => isSpent && isOneOf(namesOf(sender, toScript(sender)), scriptPubKey),
  );

const VERSION = 2;
const LOCK_TIME = 0;

const littleEndian = (value: number | bigint, bytes: number): Uint8Array =>
  Uint8Array.from({ length: bytes }, (_, at) => Number((BigInt(value) >> BigInt(8 * at)) & 255n));

/** How many things follow; a payment of this wallet has fewer than 65,536. */
const count = (things: ArrayLike<unknown>): Uint8Array =>
  things.length < 0xfd
    ? littleEndian(things.length, 1)
    : concatBytes(Uint8Array.of(0xfd), littleEndian(things.length, 2));

const withLength = (hex: string): Uint8Array => concatBytes(count(hexToBytes(hex)), hexToBytes(hex));

/**
 * Computes the transaction ID from inputs and outputs (BIP 141). This detects a backend that reports another recipient or
 * amount than the wallet has signed.
 */
export function computeTxId({ vin, vout }: Pick<Detail, 'vin' | 'vout'>, toScript: ToScript): string {
  const isScript = (text: string) => /^([\da-f]{2})+$/i.test(text);
  const bytes = concatBytes(
    littleEndian(VERSION, 4),
    count(vin),
    ...vin.map(({ txId, vout: index, scriptSig, sequence }) =>
      concatBytes(
        hexToBytes(txId).reverse(),
        littleEndian(index, 4),
        withLength(scriptSig ?? ''),
        littleEndian(sequence, 4),
      ),
    ),
    count(vout),
    ...vout.map(({ value, scriptPubKey }) =>
      concatBytes(
        littleEndian(BigInt(btcToSatoshi(value).toFixed(0)), 8),
        withLength(isScript(scriptPubKey) ? scriptPubKey : toScript(scriptPubKey)),
      ),
    ),
    littleEndian(LOCK_TIME, 4),
  );
  return bytesToHex(sha256(sha256(bytes)).reverse());
}

/** The signing request for a replacement. The rate is in satoshi per virtual byte. */
export function toReplacement(
  coinType: CoinType,
  { utxos }: BumpFeeData,
  {
    txId,
    index,
    sender,
    recipient,
    amount,
    fee,
    feeRate,
  }: {
    /** The payment that it replaces. */
    txId: string;
    index?: number;
    sender: string;
    recipient: string;
    amount: string;
    fee: string;
    feeRate: string;
  },
): BtcRawData {
  return {
    coinType,
    index,
    fromAddress: sender,
    fromAddresses: [sender],
    toAddress: recipient,
    amount,
    fee: {
      amount: fee,
      symbol: 'BTC',
      feeRate: satoshiToBtc(feeRate).toFixed(),
      utxos,
      selectedUtxos: utxos,
    },
    txOrigin: TxOrigin.UserTransfer,
    speedsUp: txId,
  };
}
