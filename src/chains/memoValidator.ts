/** Whether a chain takes a memo or tag. */
import type { CoinType } from '@/coins/coinType.table';
import { findChain } from './chains';
import { isRippleTag } from './ripple/chain';
import { isStellarMemo } from './stellar/memo';

export const MemoValidator = {
  XrpTagValidator: isRippleTag,
  XlmMemoValidator: isStellarMemo,

  /** Throws for a chain without memos. */
  validate(coinType: CoinType | undefined, memo: string | undefined): boolean {
    if (!coinType || !memo) return true;
    const chain = findChain(coinType);
    const isValid = chain?.isTag ?? chain?.isMemo;
    if (!isValid)
      throw new Error(`MemoValidator.validate not implemented coinType=${coinType} memo=${memo}.`);
    return isValid(memo);
  },
};
