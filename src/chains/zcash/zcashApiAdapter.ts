import { bytesToHex } from '@noble/hashes/utils.js';
import { addressToOutScript } from 'coin-packages/zcash/address';
import { CoinType } from '@/coins/coinType.table';
import { CoinStandardUtils, checkUtxoBalanceOrThrow } from '@/coins/dust';
import { BalanceNotAvailableError, UtxoPendingError } from '@/coins/transactionErrors';
import { getZcashRpcApi } from '@/services/nodes/zcashRpcApi';
import { ageOf, placeOf, type SignedFacts, type SignedPayment } from '@/services/payments/paymentFacts';
import { signedPayments } from '@/services/payments/signedPayments';
import { WalletMode } from '@/utils/cardId';
import { BigNumber } from '@/utils/decimal';
import { messageOf } from '@/utils/texts';
import { MINUTE } from '@/utils/time';
import { sumOf, takeMost } from '../bitcoin/coinSelect';
import { checkChosenOutputs, findLostOutputs, findOutOfPlace, withoutSpent } from '../bitcoin/places';
import { readPaymentBack } from '../bitcoin/readBack';
import type { UnspentOutput } from '../bitcoin/unspent';
import { BaseApiAdapter, type Found } from '../wallet/apiAdapter';
import { codeOf, type Refusals, toRefusal } from '../wallet/broadcast';
import type { ReadBack } from '../wallet/readBack';
import { TxValidationUtils } from '../wallet/validation';
import {
  convertToZEC,
  convertZecToZatoshi,
  fetchConsensus,
  getConventionalFee,
  getExpiryHeight,
  getMarginalFee,
  selectUtxosForTransfer,
  type ZcashConsensus,
} from './zcashTransfer';
import type { ZcashFee, ZecRawData, ZecSignRequest } from './zecRawData';

export const REFUSALS: Refusals = [
  [/already (exists in mempool|in state|queued)|committed to the best chain/i, 'known'],
  [/could not find transparent input|inputs were spent/i, 'placeTaken'],
  [/in the mempool has already spent/i, 'placeWaiting'],
  [/expiry height/i, 'expired'],
  [/unpaid actions/i, 'fee'],
];

/** JSON-RPC codes of the node. */
const REFUSED = -25;
const NOT_FOUND = -5;

/** Until then, a payment keeps its expiry: with another one, a card would have to sign all inputs again. */
const WELL_AHEAD = 20;
/** Nodes may be some blocks apart. */
const NODES_AGREE_BLOCKS = 5;
/** A payment has 50 minutes: a node that is wrong about its blocks once can't end it before. */
const LEAST_LIFE_MS = 30 * MINUTE;
/** By the confirmed fee. */
const lastTries = new WeakMap<object, Pick<ZcashFee, 'branchId' | 'expiryHeight'>>();

/** The network side of Zcash. All data come from a node. */
export class ZcashApiAdapter extends BaseApiAdapter {
  constructor() {
    super(CoinType.ZEC, WalletMode.Hardware);
  }

  readonly #node = getZcashRpcApi();

  override async getBalance(_coinType: CoinType, address: string): Promise<string> {
    try {
      return convertToZEC(String((await this.#node.getBalance(address)).balance));
    } catch (error) {
      throw new BalanceNotAvailableError(messageOf(error), { cause: error });
    }
  }

  async getUnspent(address: string): Promise<UnspentOutput[]> {
    const utxos = await this.#node.getSingleAddressUtxos(address);
    return utxos.map(({ txid, outputIndex, satoshis, script, ...utxo }) => ({
      address: utxo.address,
      txId: txid,
      output_no: String(outputIndex),
      value: String(satoshis),
      script_hex: script,
    }));
  }

  async estimateTxFee(rawData: ZecRawData): Promise<ZcashFee> {
    const { fromAddress, amount, fee } = rawData;
    if (!fromAddress || !amount)
      throw new Error(
        `ZCashApiAdapter.estimateTxFee fromAddress or amount is missing. rawData=${JSON.stringify(rawData)}`,
      );
    const consensus = await fetchConsensus();
    const utxos = fee?.utxos ?? (await this.#findSpendable(fromAddress, consensus));
    // "Max" asks with an amount of 0, which even no outputs would cover.
    if (!utxos.length)
      throw new UtxoPendingError('Some funds are pending confirmation and cannot be spent yet', '0');
    checkUtxoBalanceOrThrow(amount, utxos);
    const selection =
      fee?.utxos && fee.amount ? { utxos, feeAmount: fee.amount } : this.selectUtxos(utxos, rawData);
    return {
      amount: selection.feeAmount,
      symbol: await this.getSymbol(),
      utxos: selection.utxos,
      branchId: consensus.branchId,
      expiryHeight: this.#chooseExpiry(fromAddress, consensus),
    };
  }

  #findPayments = (fromAddress: string): SignedPayment[] =>
    signedPayments.findAll({ mainCoinType: this.mainCoinType, fromAddress });

  /** The node lists outputs by blocks alone: those that a waiting payment spends are still there. */
  async #findSpendable(fromAddress: string, { nextBlockHeight }: ZcashConsensus): Promise<UnspentOutput[]> {
    const isWaiting = ({ spends }: SignedPayment) => (spends?.until ?? 0) >= nextBlockHeight;
    const sender = { mainCoinType: this.mainCoinType, fromAddress };
    return withoutSpent(sender, await this.getUnspent(fromAddress), isWaiting);
  }

  /**
   * Each signature covers one input alone, so the inputs of two payments could be put into one transaction. With another
   * expiry, they don't fit together.
   */
  #chooseExpiry(fromAddress: string, consensus: ZcashConsensus, wanted = getExpiryHeight(consensus)): number {
    const taken = new Set(this.#findPayments(fromAddress).map(({ spends }) => spends?.until));
    let height = wanted;
    while (taken.has(height)) height += 1;
    return height;
  }

  /** Includes the outputs of an unclear payment, so that only one of the two can be mined. */
  selectUtxos(
    utxos: UnspentOutput[],
    { amount, isMax, fromAddress }: Pick<ZecRawData, 'amount' | 'isMax' | 'fromAddress'>,
  ): { utxos: UnspentOutput[]; feeAmount: string } {
    const isFirst = findLostOutputs({ mainCoinType: this.mainCoinType, fromAddress });
    if (isMax && !Number(amount)) {
      const { taken } = takeMost<UnspentOutput>(utxos, { costOf: getMarginalFee, fits: () => true, isFirst });
      return { utxos: taken, feeAmount: convertToZEC(getConventionalFee(taken.length)) };
    }
    const selection = selectUtxosForTransfer(utxos, amount, isFirst);
    return { utxos: selection.utxos, feeAmount: convertToZEC(selection.feeInZatoshi) };
  }

  override async estimateMaxAmount({ fee }: ZecRawData): Promise<string> {
    const left = new BigNumber(convertToZEC(String(sumOf(fee?.utxos ?? [])))).minus(fee?.amount ?? 0);
    return BigNumber.max(left, 0).toFixed();
  }

  override async validateMinSentAmount({ rawData }: { rawData: ZecRawData }): Promise<void> {
    const threshold = CoinStandardUtils.getDustThresholdInBtcFamily(CoinType.ZEC);
    TxValidationUtils.validateCoinSentAmount(rawData.amount, threshold);
  }

  async sendTransaction(_rawData: ZecRawData, signedTx: string): Promise<string> {
    try {
      return await this.#node.sendRawTransaction(signedTx, false);
    } catch (error) {
      throw toRefusal(error, REFUSALS, REFUSED);
    }
  }

  async readBack(confirmed: ZecRawData, signedData: string): Promise<ReadBack> {
    const { zcash } = await import('coin-packages/utxo/library');
    const { toAddress, fromAddress, amount, fee } = confirmed;
    const scriptOf = (address: string) => bytesToHex(addressToOutScript(address).outScript);
    return readPaymentBack(zcash.readTransaction(signedData), {
      fromAddress,
      utxos: fee?.utxos ?? [],
      outputs: [{ script: scriptOf(toAddress), amount: BigInt(convertZecToZatoshi(amount)) }],
      own: scriptOf(fromAddress),
    });
  }

  override async readSignedData(_rawData: ZecRawData, signedData: string): Promise<SignedFacts> {
    const { zcash } = await import('coin-packages/utxo/library');
    const { txId, inputs, expiryHeight: until } = zcash.readTransaction(signedData);
    const places = inputs.map(input => placeOf(input.txId, input.index));
    return { txId, sequence: places[0], spends: { places, until } };
  }

  override async findPayment(payment: SignedPayment): Promise<Found> {
    try {
      const found = await this.#node.getRawTransaction(payment.txId);
      if (found) return (found.confirmations ?? 0) > 0 ? 'mined' : 'sent';
    } catch (error) {
      if (codeOf(error) !== NOT_FOUND) throw error;
    }
    const is = await findOutOfPlace(payment, () => this.getUnspent(payment.fromAddress));
    // If what it spends is gone, a block may have it that this node doesn't know yet.
    return is === 'replaced' && (await this.#isOver(payment)) ? 'never' : is;
  }

  /** No block can take it any more. Records of earlier releases don't say until when one can. */
  async #isOver(payment: SignedPayment): Promise<boolean> {
    const { until = Infinity } = payment.spends ?? {};
    if (ageOf(payment) < LEAST_LIFE_MS) return false;
    return (await fetchConsensus()).nextBlockHeight > until + NODES_AGREE_BLOCKS;
  }

  /** Updates an old expiry, and checks the selected outputs again: another payment may have been sent since the estimate. */
  override async enrichSignRequestBeforeSigning(request: ZecSignRequest): Promise<ZecSignRequest> {
    const { rawData } = request;
    const { fee = {}, fromAddress } = rawData;
    const consensus = await fetchConsensus();
    const spendable = await this.#findSpendable(fromAddress, consensus);
    checkChosenOutputs({ mainCoinType: this.mainCoinType, fromAddress }, fee.utxos ?? [], spendable);
    const { branchId, nextBlockHeight } = consensus;
    const last = lastTries.get(fee) ?? fee;
    const isFresh = last.branchId === branchId && (last.expiryHeight ?? 0) >= nextBlockHeight + WELL_AHEAD;
    const wanted = isFresh ? last.expiryHeight : undefined;
    const current = { branchId, expiryHeight: this.#chooseExpiry(fromAddress, consensus, wanted) };
    lastTries.set(fee, current);
    return { ...request, rawData: { ...rawData, fee: { ...fee, ...current } } };
  }
}
