import { selectWalletMode } from '@/state/currentCard';
import { useTypedSelector } from '@/state/hooks';
import { selectFiatRate } from '@/state/setting';

/** The exchange rate from US dollars to the user's currency. Undefined until it has loaded. */
export const useFiatRate = (): string | undefined =>
  useTypedSelector(state => selectFiatRate(state, selectWalletMode(state)));
