/** A payment that waits can be replaced by one that spends the same outputs and pays more (BIP 125). */
import type { CoinType } from '@/coins/coinType.table';
import { btcToSatoshi, CoinStandardUtils, satoshiToBtc } from '@/coins/dust';
import type { BitcoinTransactionDetail } from '@/services/history/historyQuery';
import { BigNumber } from '@/utils/decimal';
import { TxOrigin } from '../wallet/rawData';
import type { BtcRawData } from './btcRawData';
import type { UnspentOutput } from './unspent';

/** Amounts are in BTC, rates in satoshi for each virtual byte. */
export interface BumpFeeData {
  /** What the payment spends: the replacement spends all of it again. */
  utxos: UnspentOutput[];
  totalInputAmount: string;
  currentFee: string;
  currentFeeRate: string;
  currentAmount: string;
  higherFee: string;
  higherFeeRate: string;
  /** The least that a network takes for a replacement. */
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

  /** All that doesn't come back. */
  calculateCurrentAmount(utxos: UnspentOutput[], vout: Detail['vout']): string {
    const own = utxos.flatMap(({ address, script_hex }) => namesOf(address, script_hex));
    return sum(vout.filter(output => !isOneOf(own, output.scriptPubKey)).map(({ value }) => value));
  },

  calculateCurrentFeeRate: (fee: string, vSize: number): string =>
    btcToSatoshi(fee).div(vSize).toFixed(2, BigNumber.ROUND_HALF_UP),

  /** A tenth more, or what the network asks for, and at least one more. */
  calculateHigherFeeRate(currentRate: string, networkRate: string): string {
    const higher = BigNumber.max(new BigNumber(currentRate).times(1.1), networkRate);
    const least = new BigNumber(currentRate).plus(1);
    return (higher.lt(least) ? least : higher).toFixed();
  },

  calculateHigherFee: (higherRate: string, currentRate: string, fee: string, decimals: number): string =>
    new BigNumber(higherRate).div(currentRate).times(fee).toFixed(decimals, BigNumber.ROUND_HALF_UP),
};

/** What the recipient still gets. */
export function calculateNewSendingAmount(amount: string, fee: string, totalInputAmount: string): string {
  if (new BigNumber(amount).plus(fee).lte(totalInputAmount)) return amount;
  return BigNumber.max(new BigNumber(totalInputAmount).minus(fee), 0).toFixed();
}

/** Amount and fee of a replacement. What is too little to come back is part of its fee. */
export function settleReplacement(
  coinType: CoinType,
  { currentAmount, totalInputAmount, lowestFee }: BumpFeeData,
  fee: string,
): { amount: string; fee: string; isValid: boolean } {
  const amount = calculateNewSendingAmount(currentAmount, fee, totalInputAmount);
  const dust = CoinStandardUtils.getDustThresholdInBtcFamily(coinType);
  const change = new BigNumber(totalInputAmount).minus(amount).minus(fee);
  const settled = change.lt(dust) ? new BigNumber(totalInputAmount).minus(amount) : new BigNumber(fee);
  const isValid = new BigNumber(amount).gte(dust) && settled.gte(lowestFee);
  return { amount, fee: settled.toFixed(), isValid };
}

/**
 * Whether the payment can be built again from what is known of it: one sender, one recipient, and the rest back. Another
 * wallet of the same phrase may have paid several people at once, or have its change elsewhere.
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
    // Without a fee or a size there is no rate to raise.
    Number.isFinite(Number(higherFee))
  );
}

/** A later payment has spent what came back: it would go down with the one that is replaced, and nobody would say so. */
export const isChangeSpent = (vout: Detail['vout'], sender: string, toScript: ToScript): boolean =>
  vout.some(
    ({ isSpent, scriptPubKey }) => isSpent && isOneOf(namesOf(sender, toScript(sender)), scriptPubKey),
  );

/** The request of a replacement. The rate is in satoshi for each virtual byte. */
export function toReplacement(
  coinType: CoinType,
  { utxos }: BumpFeeData,
  {
    index,
    sender,
    recipient,
    amount,
    fee,
    feeRate,
  }: { index?: number; sender: string; recipient: string; amount: string; fee: string; feeRate: string },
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
    isReplacement: true,
  };
}
