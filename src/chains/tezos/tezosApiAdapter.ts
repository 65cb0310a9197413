/*
 * Estimates, refreshes, sends and follows Tezos operations. An estimate yields a fee that includes
 * the storage burn, or the fee of a reveal if the sender's key is unknown to the chain. Just
 * before signing, block and counter are fetched anew, while the rest of the fee stays as
 * estimated. The reveal status is written to the store both by estimates and by the polling after
 * a broadcast, so it can change in either direction.
 */
import { operationIdOf } from 'coin-packages/tezos/names';
import { CoinType } from '@/coins/coinType.table';
import { XTZ_MINIMUM_REMAINING_BALANCE } from '@/coins/minimums.table';
import type { TxType } from '@/services/backend/txType.table';
import { readSequence, type SignedFacts, type SignedPayment } from '@/services/payments/paymentFacts';
import { addressActions, RevealedStatus } from '@/state/address';
import { getStore } from '@/state/store';
import type { WalletMode } from '@/utils/cardId';
import { BigNumber } from '@/utils/decimal';
import { polling } from '@/utils/polling';
import { MINUTE, SECOND } from '@/utils/time';
import { BaseApiAdapter, type Found } from '../wallet/apiAdapter';
import { broadcastTwice, findByNumber, findInHistory, type Refusals } from '../wallet/broadcast';
import type { ReadBack } from '../wallet/readBack';
import { takeTurn } from '../wallet/takeTurn';
import { readBack } from './readBack';
import { TezosAPI, type XtzTxParams } from './tezosAPI';
import { burnOf, NEW_ACCOUNT_BYTES, toXtz } from './tezosFee';
import {
  XtzDataType,
  type XtzFee,
  type XtzRawData,
  XtzRawDataMapper,
  type XtzSignRequest,
} from './xtzRawData';

/**
 * The last pattern is broad and overlaps the others: `proto.x.contract.balance_too_low` fits both
 * 'funds' and 'other'. Keep it below the specific ones.
 */
export const REFUSALS: Refusals = [
  [/balance_too_low|empty_implicit_contract|cannot_pay_storage_fee|insufficient (balance|funds)/i, 'funds'],
  [/already (applied|injected)/i, 'known'],
  [/counter_in_the_past/i, 'placeTaken'],
  [/conflicting operation/i, 'placeWaiting'],
  [/outdated_operation|branch.*(expired|outdated)/i, 'expired'],
  [/fees_too_low/i, 'fee'],
  [/invalid_signature|unrevealed_key|previously_revealed_key|proto\.\w+/i, 'other'],
];

/** Said of blocks that are too old, and of those that are too new for the node. */
const UNKNOWN_BLOCK = /outdated_operation/;

/**
 * Together with the patience of 5 minutes, this allows for about a hundred questions.
 */
const REVEAL_PAUSE_MS = 3 * SECOND;
/** For how long to wait for a reveal operation. */
const REVEAL_PATIENCE_MS = 5 * MINUTE;

const toFee = ({ branch, counter, gasLimit }: XtzTxParams) => ({
  branch,
  counter: String(counter),
  gasLimit: String(gasLimit),
});

/** The network side of Tezos. All data come from the maker's backend. */
export class TezosApiAdapter extends BaseApiAdapter {
  constructor(walletMode?: WalletMode) {
    super(CoinType.XTZ, walletMode);
  }

  async estimateTxFee(rawData: XtzRawData): Promise<XtzFee> {
    // A fee that is already there comes back unchanged and without a request. Whoever wants a new
    // estimate has to leave `fee` out.
    if (rawData.fee) return rawData.fee as XtzFee;
    // The three don't depend on each other and run at once. If one fails, so does the estimate.
    const [{ fee, params }, symbol, storageLimit] = await Promise.all([
      this.#fetchParams(rawData),
      this.getSymbol(),
      this.#findStorageLimit(rawData),
    ]);
    // Only transfers take this turn, so the nested estimate for the reveal can't come back here,
    // and delegations are estimated as they are.
    if (rawData.dataType === XtzDataType.transfer && !params.revealed) return this.#estimateReveal(rawData);
    // For a new account, a fee of 0.00142 XTZ becomes 0.00142 + 0.06425 = 0.06567. The signing
    // side subtracts the same burn again, so both must use `burnOf` with the same limit.
    const amount = new BigNumber(fee).plus(toXtz(String(burnOf(BigInt(storageLimit))))).toFixed();
    return { amount, symbol, ...toFee(params), storageLimit: String(storageLimit) };
  }

  /** Also needed again: an address that was emptied loses its key. */
  async #estimateReveal({ fromAddress }: XtzRawData): Promise<XtzFee> {
    this.#saveRevealStatus(fromAddress, RevealedStatus.NOT_REVEAL);
    // The amount is the cost of the reveal, not of the payment. `revealed: false` makes
    // `createRawDataForSending` build a reveal from the payment's data.
    return {
      ...(await this.estimateTxFee(XtzRawDataMapper.mapRevealRawData({ fromAddress }))),
      revealed: false,
    };
  }

  /** A payment to a new account needs a storage limit, because its storage is burnt from the sender's balance. */
  async #findStorageLimit({ dataType, coinType, toAddress }: XtzRawData): Promise<number> {
    if (dataType !== XtzDataType.transfer) return 0;
    // A contract gets the limit whatever its balance. Any other address counts as new while its
    // balance is 0, or if the balance can't be read as a number.
    const isThere = !toAddress.startsWith('KT1') && Number(await this.getBalance(coinType, toAddress)) > 0;
    return isThere ? 0 : NEW_ACCOUNT_BYTES;
  }

  /**
   * The value of the data type doubles as the backend's transaction type.
   */
  #fetchParams = ({ dataType, fromAddress, toAddress, amount }: XtzRawData) =>
    TezosAPI.queryTxParamInfo(dataType as TxType, { from: fromAddress, to: toAddress, amount });

  override canCoinBalanceBeZero(): boolean {
    return false;
  }

  override getMinCoinStandard(): string {
    return XTZ_MINIMUM_REMAINING_BALANCE;
  }

  /** Updates block and counter: another operation may have been sent since the estimate. */
  override async enrichSignRequestBeforeSigning(request: XtzSignRequest): Promise<XtzSignRequest> {
    const { rawData } = request;
    const { fee, fromAddress } = rawData;
    let params: XtzTxParams | undefined;
    // The turn hands back just the number, so the callback leaves the other parameters in `params`
    // for the branch below.
    const counter = await takeTurn({ mainCoinType: this.mainCoinType, fromAddress }, async () => {
      ({ params } = await this.#fetchParams(rawData));
      return readSequence(params.counter);
    });
    // Only these two are replaced. Amount, gas limit and storage limit remain those of the
    // estimate, so the fee doesn't change after it was shown.
    const fresh = { branch: params?.branch, counter: String(counter) };
    return { ...request, rawData: { ...rawData, fee: { ...fee, ...fresh } } };
  }

  sendTransaction(rawData: XtzRawData, signedData: string): Promise<string> {
    const { dataType, fromAddress, toAddress } = rawData;
    // In a delegation, `toAddress` is the baker. An undelegation has no validator to report.
    const validatorAddress = dataType === XtzDataType.delegate ? toAddress : undefined;
    const sender = { fromAddress, validatorAddress };
    return broadcastTwice(UNKNOWN_BLOCK, rawData, this.mainCoinType, sender, signedData, REFUSALS);
  }

  /**
   * Both answers are saved, so an address can also go back to NOT_REVEAL. If the request fails,
   * this rejects and the store keeps its old value.
   */
  async fetchAndSaveRevealStatus(address: string): Promise<boolean> {
    const revealed = await TezosAPI.getAddressRevealStatus(address);
    this.#saveRevealStatus(address, revealed ? RevealedStatus.WAS_REVEALED : RevealedStatus.NOT_REVEAL);
    return revealed;
  }

  #saveRevealStatus = (address: string, revealStatus: RevealedStatus) =>
    getStore().dispatch(addressActions.revealStatusChange({ address, revealStatus }));

  /** A payment needs the reveal to be in a block. Keeps polling in the background, because the send form depends on it. */
  override waitUntilMined({ dataType, fromAddress, waitForTransactionConfirmed }: XtzRawData) {
    if (dataType !== XtzDataType.reveal && !waitForTransactionConfirmed) return undefined;
    // A failed request counts as "not yet", so a short network failure doesn't end the wait.
    const ask = () => this.fetchAndSaveRevealStatus(fromAddress).catch(() => false);
    // The promise also resolves when the patience runs out. Whether the key is known must be read
    // from the store.
    return polling(ask, Boolean, { interval: REVEAL_PAUSE_MS, timeout: REVEAL_PATIENCE_MS }).catch(() => {});
  }

  /**
   * Inside the arrow, `readBack` is the imported function. Calling `this.readBack` there would
   * recurse without end.
   */
  readBack = async (confirmed: XtzRawData, signedData: string): Promise<ReadBack> =>
    readBack(confirmed, signedData);

  override async readSignedData({ fee }: XtzRawData, signedData: string): Promise<SignedFacts> {
    // The identifier is computed from the signed bytes, so it needs no answer from the network.
    // The sequence is the counter in the fee, hence this needs the raw data that was signed.
    return { txId: operationIdOf(signedData), sequence: Number(fee?.counter) };
  }

  override findListed = findInHistory;

  override findPayment = (payment: SignedPayment): Promise<Found> =>
    findByNumber(payment, async address => {
      // A transfer of nothing to oneself: only the sender's next counter is wanted from the
      // answer.
      const request = { from: address, to: address, amount: '0' };
      return (await TezosAPI.queryTxParamInfo(XtzDataType.transfer, request)).params.counter;
    });
}
