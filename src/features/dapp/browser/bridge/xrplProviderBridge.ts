/*
 * Turns a payment in the XRP Ledger's own format into the wallet's raw data, then has it signed
 * and sent. `readLedgerPayment` checks the fields against the selected address and the lists of
 * known names, and leaves the amount to `readAmount`. The bridge class offers this to pages and
 * returns the result of `sign` as the hash.
 */
import { LEAST_PAYMENT, SupportedXrpTransactionType, type XrplRawData } from '@/chains/ripple/xrplRawData';
import { dropsToXrp } from '@/chains/ripple/xrplUtils';
import { getTokenType } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { SignFlowType } from '@/features/requests/foreignRequest';
import { TokenUtils } from '@/services/coins/tokenUtils';
import { ProviderBridge } from './providerBridge';

interface LedgerMemo {
  Memo?: { MemoData?: string; MemoType?: string; MemoFormat?: string };
}

interface IssuedAmount {
  currency?: string;
  issuer?: string;
  value?: string;
}

interface LedgerPayment {
  TransactionType?: string;
  Account?: string;
  Destination?: string;
  Amount?: string | IssuedAmount;
  SourceTag?: number;
  DestinationTag?: number;
  Flags?: number;
  Memos?: LedgerMemo[];
}

/** The wallet sets these fields itself. */
const FILLED_IN = ['Fee', 'Sequence', 'LastLedgerSequence', 'SigningPubKey'];
/** Libraries also set flags. These don't change a payment: none, or the one for complete signatures. */
const PLAIN_FLAGS: readonly unknown[] = [0, 0x80000000];
/**
 * A field in neither list stops the payment. A name added here must also be read in
 * `readLedgerPayment`, or its value is lost silently.
 */
const READ = ['TransactionType', 'Account', 'Destination', 'Amount', 'SourceTag', 'DestinationTag', 'Memos'];

/**
 * Both patterns used with this allow digits and at most a decimal point, so signs, exponents and
 * values of type number are refused.
 */
const isAmount = (value: unknown, form: RegExp): value is string =>
  typeof value === 'string' && value.length <= 78 && form.test(value);

/**
 * A string counts drops, a millionth of an XRP each: "1500000" becomes 1.5 XRP. An object is an
 * issued token, whose value is already in whole units and is kept as given.
 */
function readAmount(amount: LedgerPayment['Amount']): Pick<XrplRawData, 'coinType' | 'amount' | 'tokenInfo'> {
  if (isAmount(amount, /^\d+$/)) return { coinType: CoinType.XRP, amount: dropsToXrp(amount) };
  // A missing amount or a malformed string also gets here. Its `value` is then undefined, which
  // fails the check below.
  const { currency, issuer, value } = (amount ?? {}) as IssuedAmount;
  const coinType = getTokenType(CoinType.XRP, `${currency}.${issuer}`);
  const token = TokenUtils.getTokenInfo(coinType);
  if (!token || !isAmount(value, /^\d+(\.\d+)?$/))
    throw new Error('The amount of the payment is not supported');
  return { coinType, amount: value, tokenInfo: { ...token, decimals: String(token.decimals) } };
}

/** Reads a payment in the ledger's own format. Throws if it has fields that the wallet can't show. */
export function readLedgerPayment(
  transaction: unknown,
  from: { address: string; index: number },
): XrplRawData {
  // `Flags` is split off because its value matters and not just its name. Without it, the payment
  // counts as having no flags.
  const { Flags = 0, ...payment } = (transaction ?? {}) as LedgerPayment;
  const { TransactionType = 'Payment', Account = from.address, Destination } = payment;
  const { SourceTag, DestinationTag, Memos } = payment;
  const unknown = Object.keys(payment).find(name => ![...FILLED_IN, ...READ].includes(name));
  if (!PLAIN_FLAGS.includes(Flags)) throw new Error('Flags are not supported');
  if (TransactionType !== SupportedXrpTransactionType.Payment || unknown)
    throw new Error(`${unknown ?? TransactionType} is not supported`);
  if (Account !== from.address) throw new Error('The requested account has not been authorized.');
  if (typeof Destination !== 'string') throw new Error('Invalid Request');
  // `>>> 0` converts to an unsigned 32-bit integer, so only whole numbers from 0 to 4294967295
  // stay the same. -1 becomes 4294967295 and 1.5 becomes 1, so both are refused.
  if (SourceTag !== undefined && SourceTag >>> 0 !== SourceTag) throw new Error('Invalid Request');
  const memos = Memos?.map(({ Memo: { MemoData, MemoType, MemoFormat } = {} }) => ({
    memoData: MemoData,
    memoType: MemoType,
    memoFormat: MemoFormat,
  }));
  const asked = readAmount(payment.Amount);
  // An amount of zero is raised to `LEAST_PAYMENT` if the payment carries memos; without memos it
  // stays zero.
  return {
    ...asked,
    amount: memos?.length && !Number(asked.amount) ? LEAST_PAYMENT : asked.amount,
    transactionType: SupportedXrpTransactionType.Payment,
    fromAddress: from.address,
    toAddress: Destination,
    index: from.index,
    // As a string, because the number 0 would look like a missing tag.
    memoOrTag: DestinationTag?.toString(),
    sourceTag: SourceTag,
    memos,
  };
}

export class XrplProviderBridge extends ProviderBridge {
  constructor() {
    super(CoinType.XRP, 'XrplProvider');
  }

  protected override readonly operations = {
    connect: async (_: unknown, origin: string) => this.connect(origin),
    disconnect: async (_: unknown, origin: string) => this.disconnect(origin),
    signAndSubmit: async (transaction: unknown, origin: string) => {
      const rawData = readLedgerPayment(transaction, this.requireSelectedAddress());
      return { hash: await this.sign(rawData, SignFlowType.SignAndSend, origin) };
    },
  };
}
