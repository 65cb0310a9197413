import { selectWalletMode } from '@/state/currentCard';
import { useTypedSelector } from '@/state/hooks';
import { selectFiatRate } from '@/state/setting';

/** What one US dollar is worth in the person's currency; nothing until that was answered once. */
export const useFiatRate = (): string | undefined =>
  useTypedSelector(state => selectFiatRate(state, selectWalletMode(state)));
