import { getTokenAddress, isToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { XRP_LAST_LEDGER_SEQUENCE_OFFSET, XRP_MINIMUM_REMAINING_BALANCE } from '@/coins/minimums.table';
import { getXrplRpcApi } from '@/services/nodes/xrplRpcApi';
import { BigNumber } from '@/utils/decimal';
import { isSameText } from '@/utils/texts';
import { BaseApiAdapter } from '../wallet/apiAdapter';
import { broadcast, type Refusals } from '../wallet/broadcast';
import { RecipientCantHoldTokenError } from '../wallet/errors';
import type { SentPayment, SignedFacts, SignedPayment, Whereabouts } from '../wallet/signedPayments';
import { takeTurn } from '../wallet/takeTurn';
import { FromMinCoinBalanceNotEnoughError, TxValidationUtils } from '../wallet/validation';
import { getAccountInfo, getLastLedgerSequence } from './accountInfo';
import { readSigned } from './rippleSigning';
import {
  SupportedXrpTransactionType,
  type XrplFee,
  type XrplRawData,
  type XrplSignRequest,
} from './xrplRawData';
import { calcXrplReserve, dropsToXrp, parseXrpContractAddress } from './xrplUtils';

const LEDGER_MS = 4000;
/** The network's own fee, and what lets a payment pass when it is busy. */
const FEE_MARGIN = 1.2;

const REFUSALS: Refusals = [
  [/tecUNFUNDED|insufficient funds|tecINSUFF_FEE|terINSUF_FEE/i, 'funds'],
  [/tefPAST_SEQ|tefALREADY/i, 'placeTaken'],
  [/\b(tefMAX_LEDGER|tecNO_DST|tecPATH_DRY|tecNO_LINE|tem[A-Z]{3,}|tefBAD_AUTH)/, 'other'],
];

const isComplete = (fee?: Partial<XrplFee>): fee is XrplFee =>
  !!(fee?.amount && fee.symbol && fee.sequence !== undefined && fee.lastLedgerSequence);

/** The network side of the XRP Ledger. */
export class RippleApiAdapter extends BaseApiAdapter {
  async estimateTxFee(rawData: XrplRawData): Promise<XrplFee> {
    const { fee, fromAddress, toAddress, amount, tokenInfo } = rawData;
    if (isComplete(fee)) return fee;
    const [{ sequence, latestLedgerVersion }, ledger, account] = await Promise.all([
      getAccountInfo(fromAddress, toAddress, amount || '0'),
      this.#fetchLedger(),
      getXrplRpcApi().getAccountInfo(fromAddress),
    ]);
    const { OwnerCount } = account.result.account_data;
    const addsLine = rawData.transactionType === SupportedXrpTransactionType.TrustSet ? 1 : 0;
    const drops = new BigNumber(ledger.baseFee).shiftedBy(6).times(FEE_MARGIN);
    return {
      amount: dropsToXrp(drops.toFixed(0, BigNumber.ROUND_CEIL)),
      symbol: await this.getSymbol(),
      sequence: Number(sequence),
      lastLedgerSequence: Number(latestLedgerVersion) + XRP_LAST_LEDGER_SEQUENCE_OFFSET,
      reserve: String(calcXrplReserve(ledger.base, ledger.increment, OwnerCount + addsLine)),
      tokenInfo,
    };
  }

  async #fetchLedger() {
    const { result } = await getXrplRpcApi().getServerInfo();
    const ledger = result.info.validated_ledger;
    if (!ledger) throw new Error('RippleApiAdapter >>> the node has no ledger yet');
    return { baseFee: ledger.base_fee_xrp, base: ledger.reserve_base_xrp, increment: ledger.reserve_inc_xrp };
  }

  // What the ledger keeps back

  override canCoinBalanceBeZero(): boolean {
    return false;
  }

  override getMinCoinStandard(): string {
    return XRP_MINIMUM_REMAINING_BALANCE;
  }

  override async estimateMaxAmount(rawData: XrplRawData, balance: { fromBalance: string }): Promise<string> {
    if (isToken(rawData.coinType)) return balance.fromBalance;
    const { reserve = this.getMinCoinStandard(), amount = '0' } = rawData.fee ?? {};
    return BigNumber.max(new BigNumber(balance.fromBalance).minus(reserve).minus(amount), 0).toFixed();
  }

  override async validateBalanceEnoughForFee(args: {
    rawData: XrplRawData;
    coinBalance: string;
    coinAmount: string;
    fee: string;
  }): Promise<void> {
    await super.validateBalanceEnoughForFee(args);
    const { rawData, coinBalance, coinAmount, fee } = args;
    const reserve = rawData.fee?.reserve ?? '0';
    // The fee may come out of the reserve; what is sent may not.
    const isEnough = new BigNumber(coinBalance).minus(coinAmount).minus(fee).gte(reserve);
    if (!isEnough && new BigNumber(coinAmount).gt(0))
      throw new FromMinCoinBalanceNotEnoughError(
        `RippleApiAdapter >>> the account keeps ${reserve}`,
        this.mainCoinType,
        reserve,
        fee,
      );
  }

  /** A new account has to begin with its reserve, and one without a trust line takes no token. */
  override async validateReceiverMinBalance({
    coinOrTokenType,
    toAddress,
    coinAmount,
  }: {
    coinOrTokenType: CoinType;
    toAddress: string;
    coinAmount: string;
  }): Promise<void> {
    const api = getXrplRpcApi();
    if (isToken(coinOrTokenType)) {
      const { code, issuer } = parseXrpContractAddress(getTokenAddress(coinOrTokenType));
      if (toAddress === issuer) return;
      const lines = await api.getAccountLines(toAddress);
      if (lines.some(line => line.account === issuer && isSameText(line.currency, code))) return;
      throw new RecipientCantHoldTokenError();
    }
    const [{ base }, { result }] = await Promise.all([this.#fetchLedger(), api.getAccountInfo(toAddress)]);
    TxValidationUtils.checkRemainingToCoinBalance({
      coinAmount,
      coinBalance: dropsToXrp(result.account_data.Balance),
      minCoinStandard: base,
      canCoinBalanceBeZero: false,
    });
  }

  /** What an address needs before it can hold its first token. */
  async getSenderActivationRequirement(
    address: string,
  ): Promise<{ sufficient: boolean; targetBalance: BigNumber }> {
    const api = getXrplRpcApi();
    const [{ base, increment, baseFee }, { result }, lines] = await Promise.all([
      this.#fetchLedger(),
      api.getAccountInfo(address),
      api.getAccountLines(address),
    ]);
    const { Balance, OwnerCount } = result.account_data;
    const count = OwnerCount + (lines.length ? 0 : 1);
    const targetBalance = new BigNumber(calcXrplReserve(base, increment, count)).plus(baseFee);
    return { sufficient: targetBalance.lte(dropsToXrp(Balance)), targetBalance };
  }

  // Sending

  /** The person may have read for long, or paid in another window. */
  override async enrichSignRequestBeforeSigning(request: XrplSignRequest): Promise<XrplSignRequest> {
    const { rawData } = request;
    const { fromAddress, toAddress, amount, fee } = rawData;
    let newestLedger = 0;
    const sequence = await takeTurn({ mainCoinType: this.mainCoinType, fromAddress }, async () => {
      const info = await getAccountInfo(fromAddress, toAddress, amount || '0');
      newestLedger = Number(info.latestLedgerVersion);
      return Number(info.sequence);
    });
    const current = { sequence, lastLedgerSequence: newestLedger + XRP_LAST_LEDGER_SEQUENCE_OFFSET };
    return { ...request, rawData: { ...rawData, fee: { ...fee, ...current } } };
  }

  sendTransaction = (rawData: XrplRawData, signedData: string): Promise<string> =>
    broadcast(this.mainCoinType, rawData, signedData, REFUSALS);

  override readSignedData = async (rawData: XrplRawData, signedData: string): Promise<SignedFacts> =>
    readSigned(signedData, rawData);

  override async hasFailed({ txId }: SentPayment): Promise<boolean | undefined> {
    const { result } = await getXrplRpcApi().getTransaction(txId);
    return result.validated ? result.meta?.TransactionResult !== 'tesSUCCESS' : undefined;
  }

  override async findPayment({ txId, fromAddress, signedAt }: SignedPayment): Promise<Whereabouts> {
    const { result } = await getXrplRpcApi().getTransaction(txId);
    if (result.status !== 'error') return 'sent';
    // Behind its last ledger it can't come any more.
    if (Date.now() - signedAt < 2 * XRP_LAST_LEDGER_SEQUENCE_OFFSET * LEDGER_MS) return 'open';
    await getLastLedgerSequence(fromAddress);
    return 'never';
  }
}
