import { isToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { XRP_LAST_LEDGER_SEQUENCE_OFFSET, XRP_MINIMUM_REMAINING_BALANCE } from '@/coins/minimums.table';
import { parseXrpTokenCoinType } from '@/coins/tokenId';
import { TransactionWouldFailError, UtxoPendingError } from '@/coins/transactionErrors';
import { requireAnswer } from '@/services/http/unanswered';
import { getXrplRpcApi } from '@/services/nodes/xrplRpcApi';
import { findTrustLine, readTokenBalance } from '@/services/nodes/xrplTrustLines';
import {
  ageOf,
  readSequence,
  type Sender,
  type SentPayment,
  type SignedFacts,
  type SignedPayment,
} from '@/services/payments/paymentFacts';
import { signedPayments } from '@/services/payments/signedPayments';
import { BigNumber } from '@/utils/decimal';
import { MINUTE } from '@/utils/time';
import { ReservingApiAdapter } from '../wallet/accountReserve';
import type { Found, Progress, ReceivedPayment } from '../wallet/apiAdapter';
import { broadcast, judgeByNumber, type Refusals } from '../wallet/broadcast';
import { RecipientCantHoldTokenError, RecipientNeedsMemoError } from '../wallet/errors';
import type { ReadBack } from '../wallet/readBack';
import { takeTurn } from '../wallet/takeTurn';
import { TxValidationUtils } from '../wallet/validation';
import { getAccountInfo } from './accountInfo';
import { readBack } from './readBack';
import { hasRequiredTag } from './requiresTag';
import { readSigned } from './rippleSigning';
import { acceptsToken } from './tokenHolders';
import {
  SupportedXrpTransactionType,
  type XrplFee,
  type XrplRawData,
  type XrplSignRequest,
} from './xrplRawData';
import {
  addShare,
  calcXrplReserve,
  dropsToXrp,
  parseXrpContractAddress,
  subtractShare,
  takesShare,
} from './xrplUtils';

/** The account only takes payments from those whom it has authorised (lsfDepositAuth). */
const REQUIRES_PERMISSION = 0x01000000;

const LEDGER_MS = 4000;
/** Nodes may be some ledgers apart. */
const NODES_AGREE_MS = MINUTE;
/** A margin above the base fee, for when the network is busy. */
const FEE_MARGIN = 1.2;
/** In drops: rather than pay more, a payment waits in the queue of the nodes. */
const HIGHEST_FEE = 100_000;
/** For how long the next payment leaves its place to one in the queue. */
const LONGEST_QUEUED_MS = 5 * MINUTE;

export const REFUSALS: Refusals = [
  [/insufficient funds|terINSUF_FEE/i, 'funds'],
  [/tefALREADY/i, 'known'],
  [/tefPAST_SEQ/i, 'placeTaken'],
  [/tefMAX_LEDGER/, 'expired'],
  // Transactions with "tec" errors are in a ledger: they have failed, but cost the fee.
  [/telINSUF_FEE_P/, 'fee'],
  [/\b(tem[A-Z]{3,}|tefBAD_AUTH)/, 'other'],
];

const isComplete = (fee?: Partial<XrplFee>): fee is XrplFee =>
  !!(fee?.amount && fee.symbol && fee.sequence !== undefined && fee.lastLedgerSequence);

/** The network side of the XRP Ledger. */
export class RippleApiAdapter extends ReservingApiAdapter {
  async estimateTxFee(rawData: XrplRawData): Promise<XrplFee> {
    const { fee, fromAddress, toAddress, amount, tokenInfo } = rawData;
    if (isComplete(fee)) return fee;
    const [{ sequence, latestLedgerVersion }, ledger, account, transferRate] = await Promise.all([
      getAccountInfo(fromAddress, toAddress, amount || '0'),
      this.#fetchLedger(),
      getXrplRpcApi().getAccountInfo(fromAddress),
      this.#fetchTransferRate(rawData),
    ]);
    const { OwnerCount } = account.result.account_data;
    const addsLine = rawData.transactionType === SupportedXrpTransactionType.TrustSet ? 1 : 0;
    const drops = BigNumber.min(
      new BigNumber(ledger.baseFee).shiftedBy(6).times(ledger.load).times(FEE_MARGIN),
      HIGHEST_FEE,
    );
    return {
      amount: dropsToXrp(drops.toFixed(0, BigNumber.ROUND_CEIL)),
      leastAmount: new BigNumber(ledger.baseFee).toFixed(),
      symbol: await this.getSymbol(),
      sequence: Number(sequence),
      lastLedgerSequence: Number(latestLedgerVersion) + XRP_LAST_LEDGER_SEQUENCE_OFFSET,
      reserve: String(calcXrplReserve(ledger.base, ledger.increment, OwnerCount + addsLine)),
      tokenInfo,
      transferRate,
    };
  }

  /** Issuers may take a share of payments between others. Undefined where this one takes nothing. */
  async #fetchTransferRate(rawData: XrplRawData): Promise<number | undefined> {
    const { tokenInfo, transactionType, fromAddress, toAddress } = rawData;
    if (!tokenInfo || transactionType === SupportedXrpTransactionType.TrustSet) return undefined;
    const { issuer } = parseXrpContractAddress(tokenInfo.contractAddress);
    if ([fromAddress, toAddress].includes(issuer)) return undefined;
    const { result } = await getXrplRpcApi().getAccountInfo(issuer);
    const { TransferRate } = result.account_data;
    return takesShare(TransferRate) ? TransferRate : undefined;
  }

  override getSpentAmount({ fee }: XrplRawData, amount: string): string {
    return fee?.transferRate ? addShare(amount, fee.transferRate) : amount;
  }

  override async estimateMaxAmount(rawData: XrplRawData, balance: { fromBalance: string }): Promise<string> {
    const most = await super.estimateMaxAmount(rawData, balance);
    const { transferRate } = rawData.fee ?? { transferRate: await this.#fetchTransferRate(rawData) };
    return transferRate ? subtractShare(most, transferRate) : most;
  }

  async #fetchLedger() {
    const { result } = await getXrplRpcApi().getServerInfo();
    // Absent until the node has found the network.
    const ledger = requireAnswer(result.info.validated_ledger ?? undefined, 'the validated ledger');
    return {
      baseFee: ledger.base_fee_xrp,
      load: Math.max(result.info.load_factor ?? 1, 1),
      base: ledger.reserve_base_xrp,
      increment: ledger.reserve_inc_xrp,
    };
  }

  /** Tokens are asked of the ledger itself: a payment that isn't covered fails there, and costs its fee. */
  override async getBalance(coinType: CoinType, address: string): Promise<string> {
    if (!isToken(coinType)) return super.getBalance(coinType, address);
    const { issuer } = parseXrpTokenCoinType(coinType);
    return readTokenBalance(await getXrplRpcApi().getAccountLines(address, issuer), coinType);
  }

  // Reserves

  override getMinCoinStandard(): string {
    return XRP_MINIMUM_REMAINING_BALANCE;
  }

  /** New accounts need the base reserve, tokens need a trust line, and some accounts require a tag or their permission. */
  override async validateReceiverMinBalance({
    coinOrTokenType,
    fromAddress,
    toAddress,
    coinAmount,
    memoOrTag,
  }: ReceivedPayment): Promise<void> {
    const api = getXrplRpcApi();
    const [{ result }, ledger] = await Promise.all([
      api.getAccountInfo(toAddress),
      isToken(coinOrTokenType) ? undefined : this.#fetchLedger(),
    ]);
    const recipient = result.account_data;
    if (!memoOrTag && hasRequiredTag(recipient)) throw new RecipientNeedsMemoError();
    const isClosed = recipient.Flags & REQUIRES_PERMISSION;
    if (isClosed && !(await api.canPay(fromAddress, toAddress).catch(() => true)))
      throw new TransactionWouldFailError('tecNO_PERMISSION');
    if (!ledger) {
      if (await acceptsToken(coinOrTokenType, toAddress)) return;
      throw new RecipientCantHoldTokenError();
    }
    TxValidationUtils.checkRemainingToCoinBalance({
      coinAmount,
      coinBalance: dropsToXrp(recipient.Balance),
      minCoinStandard: ledger.base,
      canCoinBalanceBeZero: false,
    });
  }

  /** The XRP balance that an address needs to set the trust line of a token. */
  async getSenderActivationRequirement(
    address: string,
    tokenCoinType: CoinType,
  ): Promise<{ sufficient: boolean; targetBalance: BigNumber }> {
    const api = getXrplRpcApi();
    const [{ base, increment, baseFee }, { result }, lines] = await Promise.all([
      this.#fetchLedger(),
      api.getAccountInfo(address),
      api.getAccountLines(address),
    ]);
    const { Balance, OwnerCount } = result.account_data;
    const count = OwnerCount + (findTrustLine(lines, tokenCoinType) ? 0 : 1);
    const targetBalance = new BigNumber(calcXrplReserve(base, increment, count)).plus(baseFee);
    return { sufficient: targetBalance.lte(dropsToXrp(Balance)), targetBalance };
  }

  // Sending

  /** Updates sequence and last ledger: the person may have taken long, or paid in another window. */
  override async enrichSignRequestBeforeSigning(request: XrplSignRequest): Promise<XrplSignRequest> {
    const { rawData } = request;
    const { fromAddress, toAddress, amount, fee } = rawData;
    const sender = { mainCoinType: this.mainCoinType, fromAddress };
    let newestLedger = 0;
    const sequence = await takeTurn(sender, async () => {
      const [info, { result }] = await Promise.all([
        getAccountInfo(fromAddress, toAddress, amount || '0'),
        getXrplRpcApi().getAccountInfo(fromAddress),
      ]);
      newestLedger = Number(info.latestLedgerVersion);
      // With a sequence that is too high, the payment would be queued, and mined after the next one.
      return Math.min(readSequence(info.sequence), readSequence(result.account_data.Sequence));
    });
    await this.#requireNoneQueued(sender, sequence);
    const current = { sequence, lastLedgerSequence: newestLedger + XRP_LAST_LEDGER_SEQUENCE_OFFSET };
    return { ...request, rawData: { ...rawData, fee: { ...fee, ...current } } };
  }

  /** With a higher fee, the next payment would take the place of one that the network has, and the first one be lost. */
  async #requireNoneQueued(sender: Sender, sequence: number): Promise<void> {
    const isTaken = signedPayments
      .findWaiting(sender)
      .some(payment => payment.sequence === sequence && ageOf(payment) < LONGEST_QUEUED_MS);
    if (isTaken && (await getXrplRpcApi().hasQueued(sender.fromAddress)))
      throw new UtxoPendingError('An earlier payment waits in the queue of the network');
  }

  async sendTransaction(rawData: XrplRawData, signedData: string): Promise<string> {
    const account = getXrplRpcApi().getAccountInfo(rawData.fromAddress);
    await this.requireFunds(
      rawData,
      account.then(({ result }) => dropsToXrp(result.account_data.Balance)),
    );
    return broadcast(this.mainCoinType, rawData, signedData, REFUSALS);
  }

  readBack = async (confirmed: XrplRawData, signedData: string): Promise<ReadBack> =>
    readBack(confirmed, signedData);

  override readSignedData = async (rawData: XrplRawData, signedData: string): Promise<SignedFacts> =>
    readSigned(signedData, rawData);

  override async findListed({ txId }: SentPayment): Promise<Progress | undefined> {
    const { status, error, validated, meta } = (await getXrplRpcApi().getTransaction(txId)).result;
    if (status === 'error' && error !== 'txnNotFound')
      throw new Error(`RippleApiAdapter.findListed >>> ${error}`);
    if (status === 'error') return undefined;
    const outcome = validated ? meta?.TransactionResult : undefined;
    if (outcome === undefined) return 'sent';
    return outcome === 'tesSUCCESS' ? 'mined' : 'failed';
  }

  override async findPayment(payment: SignedPayment): Promise<Found> {
    const listed = await this.findListed(payment);
    if (listed) return listed;
    // After its last ledger, it has expired.
    if (ageOf(payment) > 2 * XRP_LAST_LEDGER_SEQUENCE_OFFSET * LEDGER_MS) return 'never';
    const account = await getXrplRpcApi().getAccountInfo(payment.fromAddress);
    return judgeByNumber(payment, readSequence(account.result.account_data.Sequence), NODES_AGREE_MS);
  }
}
