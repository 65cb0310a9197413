import type { AssetChange, MovedAssets } from '@/chains/wallet/assetChange';
import type { RawData } from '@/chains/wallet/rawData';
import type { Wallet } from '@/chains/wallet/wallet';
import type { CoinType } from '@/coins/coinType.table';
import { BigNumber } from '@/utils/decimal';
import { useAnswer } from '@/utils/hooks/useTask';
import { isSameText } from '@/utils/texts';
import { useRetry } from '../useRetry';

interface Request {
  coinType: CoinType;
  wallet: Wallet;
  rawData: RawData;
}

const UNKNOWN: MovedAssets = { assetChanges: [], isOpaque: false };

/** What the request itself says that it moves. */
export function useMovedAssets({ coinType, wallet, rawData }: Request) {
  const { data, loading, error, fetch } = useAnswer(
    () => wallet.readMovedAssets({ rawData, coinType }),
    [coinType, wallet, rawData],
  );
  const failure = error ?? data?.failure;
  useRetry(failure, fetch);
  return { ...(data ?? UNKNOWN), isKnown: !loading && !failure, failure };
}

/**
 * A trial knows more than the request says. What the request says is certain, though, and is neither hidden nor made
 * smaller by whoever has tried it.
 */
export function mergeChanges(
  certain: readonly AssetChange[],
  tried: readonly AssetChange[] = [],
): readonly AssetChange[] {
  const isSame = (a: AssetChange) => (b: AssetChange) =>
    isSameText(a.coinType, b.coinType) && a.changeType === b.changeType;
  const atLeast = (change: AssetChange) => {
    const amount = certain.find(isSame(change))?.amount ?? change.amount;
    return new BigNumber(amount).gt(change.amount) ? { ...change, amount } : change;
  };
  return [...certain.filter(change => !tried.some(isSame(change))), ...tried.map(atLeast)];
}
