/** Whether a chain takes a memo or tag. */
import { getMainCoin, isStellerFamily } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { isMemoText } from '../stellar/memo';

/**
 * Empty text, signs, spaces and decimal points fail the pattern, so BigInt gets digits only. It
 * compares exactly where a Number would round, above 2^53.
 */
const isWholeNumberUpTo = (text: string, most: bigint): boolean => /^\d+$/.test(text) && BigInt(text) <= most;

/** Their memos are free texts. */
const ANY_TEXT: readonly CoinType[] = [
  CoinType.TON,
  CoinType.ATOM,
  CoinType.CROORG,
  CoinType.LUNA,
  CoinType.LUNC,
];

export const MemoValidator = {
  // '4294967295' is the highest tag that passes; '4294967296' fails.
  XrpTagValidator: (tag: string): boolean => isWholeNumberUpTo(tag, 2n ** 32n - 1n),

  // A number above the limit can still pass as text.
  XlmMemoValidator: (memo: string): boolean =>
    memo === '' || isWholeNumberUpTo(memo, 2n ** 64n - 1n) || isMemoText(memo),

  /** Throws for a chain without a rule. */
  validate(coinType: CoinType | undefined, memo: string | undefined): boolean {
    // Comes before the chain is looked at, so a chain without a rule throws only for a memo that
    // isn't empty.
    if (!coinType || !memo) return true;
    const mainCoin = getMainCoin(coinType);
    if (mainCoin === CoinType.XRP) return MemoValidator.XrpTagValidator(memo);
    if (isStellerFamily(mainCoin)) return MemoValidator.XlmMemoValidator(memo);
    if (ANY_TEXT.includes(mainCoin)) return true;
    throw new Error(`MemoValidator.validate not implemented coinType=${coinType} memo=${memo}.`);
  },
};
