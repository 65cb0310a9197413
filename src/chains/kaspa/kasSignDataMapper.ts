/** Builds and serializes Kaspa transactions, for the software wallet and all cards. */
import { bytesToHex, hexToBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import {
  MASS,
  massOfOutput,
  type SubmittedTransaction,
  Transaction,
  type TransactionInput,
  type TransactionOutput,
} from 'coin-packages/kaspa/transaction';
import { CoinType } from '@/coins/coinType.table';
import {
  CoinStandardUtils,
  checkAmountWithDustThreshold,
  checkChangeWithDustThreshold,
  satoshiToBtc,
} from '@/coins/dust';
import { FeeTooLowError, MassTooLargeError } from '@/coins/transactionErrors';
import type { BtcRawData } from '../bitcoin/btcRawData';
import { coinSelect, sumOf } from '../bitcoin/coinSelect';
import { toSatoshi } from '../bitcoin/payment';
import { findLostOutputs } from '../bitcoin/places';
import type { UnspentOutput } from '../bitcoin/unspent';
import type { SizeModel } from '../bitcoin/utxoCoins';

export const MAX_MASS = 100_000;

/**
 * The minimum relay fee since the upgrade Toccata: sompi per unit of mass. Nodes take twice the bytes where these are more
 * than the mass, which they never are in a payment: a signature alone weighs 1000.
 */
export const LEAST_FEE_RATE = 100;

export function validMass(mass: number): void {
  if (mass <= MAX_MASS) return;
  throw new MassTooLargeError(
    `The transaction mass (${mass}) exceeds the maximum allowed limit of 100,000. Please lower the transaction amount.`,
  );
}

/** The fee is in KAS. */
export function validTransactionFee(transaction: Transaction, fee: string): void {
  const minimum = satoshiToBtc(String(transaction.estimateFee(1000 * LEAST_FEE_RATE)));
  if (minimum.lte(fee)) return;
  throw new FeeTooLowError(`Insufficient fee=${fee} KAS, the fee must exceed ${minimum.toFixed()} KAS.`);
}

/** Change always goes to a Schnorr address; the recipient's address may be of another kind. */
export function sizeOfPaymentTo(address: string): SizeModel {
  const output = massOfOutput();
  return { empty: MASS.empty + massOfOutput(address) - output, input: MASS.input, output };
}

const NUMBERS = 'sequence|amount|lockTime';

/** Converts quoted numbers to JSON numbers as text, because some exceed the precision of a double. */
const toNodeNumbers = (json: string) => json.replace(new RegExp(`"(${NUMBERS})":"(\\d+)"`, 'g'), '"$1":$2');
const fromNodeNumbers = (json: string) => json.replace(new RegExp(`"(${NUMBERS})":(\\d+)`, 'g'), '"$1":"$2"');

export const KasSignDataMapper = {
  /** Selects outputs for a given fee in KAS. Undefined if the funds are insufficient. */
  selectUtxos: (
    utxos: readonly UnspentOutput[],
    amount: string,
    fee: string,
    isFirst?: (utxo: UnspentOutput) => boolean,
  ): UnspentOutput[] | undefined =>
    coinSelect({
      coinType: CoinType.KAS,
      utxos,
      amount: toSatoshi(amount) + toSatoshi(fee),
      feeRate: 0n,
      size: sizeOfPaymentTo(''),
      isFirst,
    }).inputs,

  mapInputs: (utxos: readonly UnspentOutput[], address: string): TransactionInput[] =>
    utxos.map(({ txId, output_no, value }) => ({
      txId,
      vout: Number.parseInt(output_no, 10),
      address,
      value: BigInt(value),
    })),

  mapOutput: (address: string, amount: string): TransactionOutput => ({ address, value: toSatoshi(amount) }),

  mapTransaction: (
    inputs: readonly TransactionInput[],
    output: TransactionOutput,
    fee: string,
    address: string,
  ): Transaction => Transaction.fromTxData({ inputs, outputs: [output], address, fee: toSatoshi(fee) }),

  /** Throws if nodes wouldn't relay the transaction. */
  mapTransactionByRawData({
    toAddress,
    amount,
    fromAddress,
    fee,
  }: Pick<BtcRawData, 'toAddress' | 'amount' | 'fromAddress' | 'fee'>): Transaction {
    const caller = 'KasSignDataMapper.mapTransactionByRawData';
    if (!fee?.amount) throw new Error(`${caller} >>> feeAmount is required`);
    if (!fee.selectedUtxos) throw new Error(`${caller} >>> selectedUtxos is required`);
    const output = KasSignDataMapper.mapOutput(toAddress, amount);
    const inputs = KasSignDataMapper.mapInputs(fee.selectedUtxos, fromAddress);
    const transaction = KasSignDataMapper.mapTransaction(inputs, output, fee.amount, fromAddress);
    checkAmountWithDustThreshold(CoinType.KAS, String(output.value));
    checkChangeWithDustThreshold(CoinType.KAS, String(transaction.getChange()), fee.amount);
    validTransactionFee(transaction, fee.amount);
    validMass(transaction.getMass());
    return transaction;
  },

  /** Converts a signed transaction (JSON) to the broadcast format. */
  mapTransactionHex(message: string): string {
    const { transaction, allowOrphan } = JSON.parse(message) as SubmittedTransaction;
    const { version, inputs, outputs, lockTime, subnetworkId } = transaction;
    const ordered: SubmittedTransaction = {
      transaction: {
        version,
        inputs: inputs.map(({ previousOutpoint, signatureScript, sequence, sigOpCount }) => ({
          previousOutpoint,
          signatureScript,
          sequence,
          sigOpCount,
        })),
        outputs: outputs.map(({ amount, scriptPublicKey }) => ({ amount, scriptPublicKey })),
        lockTime,
        subnetworkId,
      },
      allowOrphan,
    };
    return bytesToHex(utf8ToBytes(toNodeNumbers(JSON.stringify(ordered))));
  },

  readTransactionHex: (hex: string): SubmittedTransaction =>
    JSON.parse(fromNodeNumbers(new TextDecoder().decode(hexToBytes(hex)))),
};

/**
 * What a typed fee comes to: change that nodes would refuse is added to it. Undefined if the funds are insufficient.
 * Amounts are in KAS.
 */
export function settleFee({ fromAddress, toAddress, amount, isMax, fee }: BtcRawData, typed: string) {
  const { inputs, dust, vSize } = coinSelect<UnspentOutput>({
    coinType: CoinType.KAS,
    utxos: fee?.utxos ?? [],
    amount: toSatoshi(amount) + toSatoshi(typed),
    feeRate: 0n,
    spendAll: isMax,
    size: sizeOfPaymentTo(toAddress),
    isFirst: findLostOutputs({ mainCoinType: CoinType.KAS, fromAddress }),
  });
  const total = toSatoshi(typed) + dust;
  return (
    inputs && {
      amount: satoshiToBtc(String(total)).toFixed(),
      // If the payment has to be signed again, with other outputs, the rate stays.
      feeRate: satoshiToBtc(String(total / BigInt(vSize))).toFixed(),
      selectedUtxos: inputs,
      dust: satoshiToBtc(String(dust)).toFixed(),
      isTooLow: total < BigInt(vSize * LEAST_FEE_RATE),
    }
  );
}

/** Whether the selected outputs still fit an edited fee: the change has to be zero or above the dust limit. */
export function isCovered({ amount, fee }: BtcRawData): boolean {
  const left = sumOf(fee?.selectedUtxos ?? []) - toSatoshi(amount) - toSatoshi(fee?.amount ?? '0');
  return left === 0n || left >= toSatoshi(CoinStandardUtils.getDustThresholdInBtcFamily(CoinType.KAS));
}
