import type { CoinType } from '@/coins/coinType.table';
import { useOneCoinPriceByFilter } from '@/services/prices/priceHooks';
import { refreshOldPrices } from '@/services/refresh/loadWallets';
import { useMinute } from '@/ui/hooks/useMinute';
import { useRepeatInSight } from '@/ui/hooks/useRepeatedAnswer';
import { readDecimal } from '@/utils/amounts';
import type { BigNumber } from '@/utils/decimal';
import { MINUTE, SECOND } from '@/utils/time';

/** An older price would accuse honest offers. */
const LONGEST_AGE_MS = 15 * MINUTE;

/** A coin's price in US dollars, to judge an offer by. Undefined if there is none, or if it is old. */
export function useFreshPrice(coinType: CoinType): string | undefined {
  const now = useMinute();
  const price = useOneCoinPriceByFilter({ coinType });
  // The clock may have been set back since.
  const isFresh = !!price && Math.abs(now - price.timestamp.getTime()) < LONGEST_AGE_MS;
  // Nobody else asks for that of a coin which the wallet doesn't have: a swap can bring it to another address.
  const ask = () => refreshOldPrices([coinType]).catch(error => console.warn('useFreshPrice >>>', error));
  useRepeatInSight(ask, isFresh ? undefined : coinType, { pauseMs: 10 * SECOND });
  return isFresh ? price.usdRate : undefined;
}

interface Side {
  amount?: string;
  /** For one unit, in the same currency on both sides. */
  price?: string;
}

function worthOf({ amount, price }: Side): BigNumber | undefined {
  const [units, rate] = [readDecimal(amount), readDecimal(price)];
  return rate?.gt(0) ? units?.times(rate) : undefined;
}

/** Whether what comes is worth at most this part of what leaves. Never if one of the two is unknown. */
export function isPoorTrade(leaves: Side, comes: Side, part: number): boolean {
  const [given, got] = [worthOf(leaves), worthOf(comes)];
  return !!given?.gt(0) && !!got?.lte(given.times(part));
}
