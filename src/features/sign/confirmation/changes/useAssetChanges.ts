/*
 * Asks the wallet what a request moves and reports whether that answer can be relied on yet.
 * Errors that are thrown and failures inside an answer are treated alike.
 */
import type { MovedAssets } from '@/chains/wallet/assetChange';
import type { RawData } from '@/chains/wallet/rawData';
import type { Wallet } from '@/chains/wallet/wallet';
import type { CoinType } from '@/coins/coinType.table';
import { useAnswer } from '@/ui/hooks/useAnswer';
import { usePatience } from '../risk/usePatience';

interface Request {
  coinType: CoinType;
  wallet: Wallet;
  rawData: RawData;
}

const UNKNOWN: MovedAssets = { assetChanges: [], isOpaque: false };
const UNANSWERED = new Error('no answer yet');

/** The changes that follow from the request itself, without a simulation. */
export function useMovedAssets({ coinType, wallet, rawData }: Request) {
  const { data, loading, error } = useAnswer(
    () => wallet.readMovedAssets({ rawData, coinType }),
    [coinType, wallet, rawData],
  );
  const failure = error ?? data?.failure;
  const isAwaited = usePatience(loading || !!failure);
  // With a failure, the changes count as known only if their cost is known and the waiting has
  // ended. A clean answer counts at once.
  const isKnown = !loading && (!failure || (!!data?.isCostKnown && !isAwaited));
  // `failure` must follow the spread, or the answer's own field would replace the combined one.
  return {
    ...(data ?? UNKNOWN),
    isKnown,
    /** Also while a node is silent for long. */
    failure: failure ?? (loading && !isAwaited ? UNANSWERED : undefined),
  };
}
