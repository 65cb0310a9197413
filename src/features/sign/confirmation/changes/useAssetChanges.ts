import type { AssetChange, MovedAssets } from '@/chains/wallet/assetChange';
import type { RawData } from '@/chains/wallet/rawData';
import type { Wallet } from '@/chains/wallet/wallet';
import type { CoinType } from '@/coins/coinType.table';
import { useAnswer } from '@/utils/hooks/useTask';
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

/** A trial knows more than the request says; what the request says is certain, and never hidden by it. */
export function mergeChanges(
  certain: readonly AssetChange[],
  tried: readonly AssetChange[] = [],
): readonly AssetChange[] {
  if (!tried.length) return certain;
  const isTold = (change: AssetChange) =>
    tried.some(
      ({ coinType, changeType }) =>
        coinType.toLowerCase() === change.coinType.toLowerCase() && changeType === change.changeType,
    );
  return [...certain.filter(change => !isTold(change)), ...tried];
}
