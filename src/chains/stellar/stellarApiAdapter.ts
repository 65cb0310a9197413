import { bytesToHex } from '@noble/hashes/utils.js';
import { hashOf } from 'coin-packages/stellar/transaction';
import { CoinType } from '@/coins/coinType.table';
import { KINESIS_MINIMUM_REMAINING_BALANCE, XLM_MINIMUM_REMAINING_BALANCE } from '@/coins/minimums.table';
import type { SentPayment, SignedFacts, SignedPayment } from '@/services/payments/paymentFacts';
import { signedPayments } from '@/services/payments/signedPayments';
import type { WalletMode } from '@/utils/cardId';
import { BigNumber } from '@/utils/decimal';
import { MINUTE } from '@/utils/time';
import { ReservingApiAdapter } from '../wallet/accountReserve';
import type { Found, Progress, ReceivedPayment } from '../wallet/apiAdapter';
import { judgeByNumber } from '../wallet/broadcast';
import { RecipientNeedsMemoError, TooLongForCardError } from '../wallet/errors';
import type { ReadBack } from '../wallet/readBack';
import { type HorizonAccount, StellarAPI } from './horizon';
import { readBack } from './readBack';
import type { StellarFee, StellarRawData, StellarSignRequest } from './stellarRawData';
import { buildTransaction, lumenToStroop, stroopToLumen } from './stellarTransaction';

const COUNTED = 2n ** 32n;
/** The upper half of a sequence number is the ledger of the account's creation; the lower half counts transactions. */
const toCount = (sequence: string): number => Number(BigInt(sequence) % COUNTED);
const fromCount = (count: number, sequence: string): string =>
  String(BigInt(sequence) - (BigInt(sequence) % COUNTED) + BigInt(count));

/** Of the network's own coin. */
const balanceOf = ({ balances }: HorizonAccount): string | undefined =>
  balances?.find(({ asset_type }) => asset_type === 'native')?.balance;

/** Servers may be some ledgers apart. */
const SERVERS_AGREE_MS = MINUTE;

type Offer = Pick<StellarFee, 'amount' | 'expectedAmount'>;

/** In XLM. The network only takes what it needs, and in a busy hour, it drops payments that offer no more than that. */
const LEAST_OFFER = '0.001';

/** The network side of Stellar and of the Kinesis networks. */
export class StellarApiAdapter extends ReservingApiAdapter {
  protected readonly horizon = new StellarAPI(this.mainCoinType);

  constructor(mainCoinType: CoinType = CoinType.XLM, walletMode?: WalletMode) {
    super(mainCoinType, walletMode);
  }

  /** Keeps the fields that are set, and fetches the others. */
  async estimateTxFee(rawData: StellarRawData): Promise<StellarFee> {
    const { fromAddress, toAddress, amount, fee } = rawData;
    const name = `${this.constructor.name}.estimateTxFee`;
    const recipient = toAddress || fromAddress;
    if (!recipient) throw new Error(`${name} to address is undefined.`);
    if (!amount) throw new Error(`${name} amount is undefined.`);
    const { amount: known, expectedAmount } = fee ?? {};
    const [offer, symbol, { sequence, reserve }, toAccountExists] = await Promise.all([
      known ? { amount: known, expectedAmount } : this.getTransactionFee(rawData),
      fee?.symbol || this.getSymbol(),
      fee?.sequence ? { sequence: fee.sequence, reserve: fee.reserve } : this.#fetchSender(fromAddress),
      fee?.toAccountExists ?? this.horizon.checkAccountExist(recipient),
    ]);
    return { ...offer, symbol, sequence, toAccountExists, reserve };
  }

  async #fetchSender(address: string) {
    const account = await this.horizon.loadAccount(address);
    return { sequence: account.sequence, reserve: this.getReserve(account) };
  }

  protected async getTransactionFee(_rawData: StellarRawData): Promise<Offer> {
    const expectedAmount = stroopToLumen(await this.horizon.getFeePerOperation());
    return { amount: BigNumber.max(expectedAmount, LEAST_OFFER).toFixed(), expectedAmount };
  }

  override getMinCoinStandard(): string {
    return XLM_MINIMUM_REMAINING_BALANCE;
  }

  override async validateReceiverMinBalance(payment: ReceivedPayment): Promise<void> {
    const { toAddress, memoOrTag } = payment;
    const [needsMemo] = await Promise.all([
      !memoOrTag && this.horizon.requiresMemo(toAddress),
      this.requireReceiverMinimum(payment),
    ]);
    if (needsMemo) throw new RecipientNeedsMemoError();
  }

  /** An account reserves two entries, plus one for each trust line, offer and additional signer. */
  protected getReserve({
    subentry_count = 0,
    num_sponsoring = 0,
    num_sponsored = 0,
  }: HorizonAccount): string {
    const entries = 2 + subentry_count + num_sponsoring - num_sponsored;
    return new BigNumber(this.getMinCoinStandard()).div(2).times(entries).toFixed();
  }

  /**
   * Updates the nonce: another payment may have been sent since the estimate. So may the recipient's first one, and a payment
   * that creates an account fails if it exists.
   */
  override async enrichSignRequestBeforeSigning(request: StellarSignRequest): Promise<StellarSignRequest> {
    const { rawData } = request;
    const { fromAddress, toAddress, fee } = rawData;
    const [{ sequence }, toAccountExists] = await Promise.all([
      this.horizon.loadAccount(fromAddress),
      this.horizon.checkAccountExist(toAddress),
    ]);
    const sender = { mainCoinType: this.mainCoinType, fromAddress };
    const count = signedPayments.chooseSequence(sender, toCount(sequence) + 1);
    const current = { sequence: fromCount(count - 1, sequence), toAccountExists };
    return { ...request, rawData: { ...rawData, fee: { ...fee, ...current } } };
  }

  async sendTransaction(rawData: StellarRawData, signedData: string): Promise<string> {
    await this.requireFunds(rawData, this.horizon.loadAccount(rawData.fromAddress).then(balanceOf));
    return this.horizon.sendTransaction(signedData);
  }

  readBack = async (confirmed: StellarRawData, signedData: string): Promise<ReadBack> =>
    readBack(confirmed, signedData);

  override async readSignedData(rawData: StellarRawData): Promise<SignedFacts> {
    const transaction = buildTransaction(rawData);
    return { txId: bytesToHex(hashOf(transaction)), sequence: toCount(transaction.sequence) };
  }

  override async findListed({ txId }: SentPayment): Promise<Progress | undefined> {
    const found = await this.horizon.findTransaction(txId);
    if (found?.successful === undefined) return found && 'sent';
    return found.successful ? 'mined' : 'failed';
  }

  override async findPayment(payment: SignedPayment): Promise<Found> {
    const listed = await this.findListed(payment);
    if (listed) return listed;
    const { sequence } = await this.horizon.loadAccount(payment.fromAddress);
    return judgeByNumber(payment, toCount(sequence) + 1, SERVERS_AGREE_MS);
  }
}

/** A transaction's fee has 32 bits (stellar-transaction.x). */
const HIGHEST_FEE = stroopToLumen(String(2n ** 32n - 1n));

/** The Kinesis networks also charge a percentage of the amount. */
export class KinesisApiAdapter extends StellarApiAdapter {
  override async estimateTxFee(rawData: StellarRawData): Promise<StellarFee> {
    if (!rawData.toAddress) throw new Error('KinesisApiAdapter.estimateTxFee toAddress is undefined.');
    return super.estimateTxFee(rawData);
  }

  protected override async getTransactionFee(rawData: StellarRawData): Promise<Offer> {
    const { amount, isMax, fromAddress } = rawData;
    const { base_fee_in_stroops: base, base_percentage_fee = 0 } = await this.horizon.getNewestLedger();
    const rate = new BigNumber(base_percentage_fee).div(10_000);
    let sent = new BigNumber(lumenToStroop(amount));
    if (isMax && sent.isZero()) {
      const account = await this.horizon.loadAccount(fromAddress);
      const spendable = new BigNumber(lumenToStroop(balanceOf(account) ?? '0'))
        .minus(lumenToStroop(this.getReserve(account)))
        .minus(base);
      // Amount plus percentage fee equal the balance.
      sent = BigNumber.max(spendable, 0).div(rate.plus(1)).integerValue(BigNumber.ROUND_CEIL);
    }
    return { amount: stroopToLumen(sent.times(rate).plus(base).toFixed(0, BigNumber.ROUND_CEIL)) };
  }

  /** The fee of a very large amount has no room in one transaction. */
  override async validateMinSentAmount({ rawData }: { rawData: StellarRawData }): Promise<void> {
    if (new BigNumber(rawData.fee?.amount ?? 0).gt(HIGHEST_FEE))
      throw new TooLongForCardError(`${rawData.amount} cost more than ${HIGHEST_FEE}`);
  }

  override getMinCoinStandard(): string {
    return KINESIS_MINIMUM_REMAINING_BALANCE;
  }
}
