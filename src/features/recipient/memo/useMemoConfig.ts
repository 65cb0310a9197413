import type { CoinType } from '@/coins/coinType.table';
import { useTranslation } from '@/ui/i18n/useTranslation';
import type { MemoConfig } from './MemoView';
import { useIsNumericMemoOrTagOnly } from './memoCoins';

/** The texts of the memo field. Chains with tags define their own. */
export function useMemoConfig(coinType: CoinType): MemoConfig {
  const { t } = useTranslation();
  const isNumericMemoOnly = useIsNumericMemoOrTagOnly(coinType);
  return {
    inputTitle: t(isNumericMemoOnly ? 'Tag (Optional)' : 'Memo (Optional)'),
    inputPlaceholder: t(isNumericMemoOnly ? 'cmm_enterTag' : 'cmm_enterMemo'),
    isNumericMemoOnly,
  };
}
