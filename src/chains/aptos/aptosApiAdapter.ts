/*
 * Prices, sends and traces Aptos payments over the network. An estimate gathers the gas limit,
 * chain id and sequence number that signing needs, and the sequence number is taken anew just
 * before signing. After signing, the transaction id and the number come from the signed data
 * itself, so a payment can be looked up without the answer to its sending.
 */
import { sequenceOf, transactionIdOf } from 'coin-packages/aptos/transaction';
import { requireParams } from '@/services/backend/transactionParameters';
import { requireAnswer } from '@/services/http/unanswered';
import {
  ageOf,
  readSequence,
  type SentPayment,
  type SignedFacts,
  type SignedPayment,
} from '@/services/payments/paymentFacts';
import { MINUTE, SECOND } from '@/utils/time';
import { BaseApiAdapter, type Found, type Progress } from '../wallet/apiAdapter';
import { broadcast, judgeByNumber, type Refusals } from '../wallet/broadcast';
import type { ReadBack } from '../wallet/readBack';
import { takeTurn } from '../wallet/takeTurn';
import { AptosAPI } from './aptosAPI';
import {
  type AptosFee,
  type AptosRawData,
  type AptosSignRequest,
  AptosTransferMapper,
  EXPIRATION_SECONDS,
} from './aptosRawData';
import { readBack } from './readBack';

const NAME = 'AptosApiAdapter';

/**
 * GAS_UNIT_PRICE_BELOW has to stand before the last pattern, which matches GAS_UNIT_PRICE too and
 * would turn a low fee into 'other'.
 */
export const REFUSALS: Refusals = [
  [/INSUFFICIENT_BALANCE/i, 'funds'],
  [/SEQUENCE_NUMBER_TOO_OLD/i, 'placeTaken'],
  [/mempool with a different/i, 'placeWaiting'],
  [/already in mempool/i, 'known'],
  [/TRANSACTION_EXPIRED/i, 'expired'],
  [/GAS_UNIT_PRICE_BELOW/i, 'fee'],
  [/INVALID_(SIGNATURE|AUTH_KEY)|BAD_CHAIN_ID|GAS_UNIT_PRICE|MAX_GAS_UNITS/i, 'other'],
];

/** Nodes may be some blocks apart, and the phone's clock may be wrong. */
const NODES_AGREE_MS = 5 * MINUTE;

/** The network side of Aptos. */
export class AptosApiAdapter extends BaseApiAdapter {
  async estimateTxFee(rawData: AptosRawData): Promise<AptosFee> {
    const { fromAddress, toAddress, amount, fee } = rawData;
    for (const name of ['fromAddress', 'toAddress', 'amount'] as const)
      if (!rawData[name]) throw new Error(`${NAME}.estimateTxFee >>> ${name} is undefined.`);
    // A complete fee comes back untouched, without a request. The sequence number is a string, so
    // the '0' of a new account counts as present.
    if (fee?.amount && fee.gasLimit && fee.chainId && fee.sequenceNumber) return fee as AptosFee;
    const [params, { chain_id: chainId }, { sequenceNumber }] = await Promise.all([
      AptosAPI.getTxParams(fromAddress, toAddress, amount),
      AptosAPI.hello(),
      AptosAPI.getAccountInfo(fromAddress),
    ]);
    const { value } = requireAnswer(params.fee, 'the fee of Aptos');
    const { gas: gasLimit } = requireParams(params, 'APTOS');
    // The gas price is a whole number, so the fee shown is the rounded one: 0.0010005 APT for 1000
    // gas units is 100050 / 1000 = 100.05, which gives the price 100 and a fee of 0.001 APT.
    return {
      amount: AptosTransferMapper.getHighestFee(fee?.amount || value, gasLimit),
      symbol: fee?.symbol ?? (await this.getSymbol()),
      gasLimit,
      chainId,
      sequenceNumber,
    };
  }

  /** Updates the nonce: another payment may have been sent since the estimate. */
  override async enrichSignRequestBeforeSigning(request: AptosSignRequest): Promise<AptosSignRequest> {
    const { rawData } = request;
    const { fromAddress, fee } = rawData;
    // The account is read inside the turn, so the next number doesn't rest on the older one of the
    // estimate.
    const next = await takeTurn({ mainCoinType: this.mainCoinType, fromAddress }, async () =>
      readSequence((await AptosAPI.getAccountInfo(fromAddress)).sequenceNumber),
    );
    return { ...request, rawData: { ...rawData, fee: { ...fee, sequenceNumber: String(next) } } };
  }

  async sendTransaction(rawData: AptosRawData, signedData: string): Promise<string> {
    await this.requireFunds(rawData);
    return broadcast(this.mainCoinType, rawData, signedData, REFUSALS);
  }

  /**
   * The call reaches the imported function, not this field of the same name.
   */
  readBack = async (confirmed: AptosRawData, signedData: string): Promise<ReadBack> =>
    readBack(confirmed, signedData);

  override async readSignedData(_rawData: AptosRawData, signedData: string): Promise<SignedFacts> {
    return { txId: transactionIdOf(signedData), sequence: sequenceOf(signedData) };
  }

  override async findListed({ txId }: SentPayment): Promise<Progress | undefined> {
    const found = await AptosAPI.findTransaction(txId);
    // A transaction without a result is still waiting. If nothing was found, this gives undefined,
    // and findPayment goes on to its other checks.
    if (found?.success === undefined) return found && 'sent';
    return found.success ? 'mined' : 'failed';
  }

  override async findPayment(payment: SignedPayment): Promise<Found> {
    const listed = await this.findListed(payment);
    if (listed) return listed;
    // The signature expires after 180 s, and 300 s are added for clocks and nodes. An unlisted
    // payment older than 480 s can't get into a block any more.
    if (ageOf(payment) > EXPIRATION_SECONDS * SECOND + NODES_AGREE_MS) return 'never';
    const { sequenceNumber } = await AptosAPI.getAccountInfo(payment.fromAddress);
    return judgeByNumber(payment, readSequence(sequenceNumber), NODES_AGREE_MS);
  }
}
