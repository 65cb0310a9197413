import { selectWalletMode } from '@/state/currentCard';
import { useTypedSelector } from '@/state/hooks';
import { selectFiatRate } from '@/state/setting';

/** What one US dollar is worth in the person's currency; "0" while nobody knows. */
export const useFiatRate = (): string =>
  useTypedSelector(state => selectFiatRate(state, selectWalletMode(state)));
