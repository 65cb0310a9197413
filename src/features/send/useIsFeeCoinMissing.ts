import { useCallback, useState } from 'react';
import type { Wallet } from '@/chains/wallet/wallet';
import { getFeeCoinType, isToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { balancesKnownAt } from '@/database/wallets/coinTimes';
import { useStoredValue } from '@/platform/keyValueStore/useStoredValue';
import { useOneAddressByFilter } from '@/services/wallets/walletHooks';
import { useCardIdV2 } from '@/state/currentCard';
import { readDecimal } from '@/utils/amounts';

/**
 * Whether a token's sender has nothing at all of the coin that pays its fee. A balance from before the form was opened doesn't
 * count, because money may have come since. Nobody asks for those of hidden addresses.
 */
export function useIsFeeCoinMissing(
  wallet: Pick<Wallet, 'canFeeBeZero'> | undefined,
  coinType: CoinType,
  address: string,
): boolean {
  const feeCoinType = getFeeCoinType(coinType);
  const cardId = useCardIdV2() ?? '';
  const [openedAt] = useState(Date.now);
  const knownAt = useStoredValue(
    balancesKnownAt.keyOf(cardId),
    useCallback(() => balancesKnownAt.read(cardId)[feeCoinType], [cardId, feeCoinType]),
  );
  const holder = useOneAddressByFilter({ coinType: feeCoinType, address, includeAllAddresses: false });
  if (!isToken(coinType) || !wallet || wallet.canFeeBeZero()) return false;
  // A time to come is an old one, by a clock that was ahead.
  const isFresh = !!knownAt && knownAt >= openedAt && knownAt <= Date.now();
  return isFresh && !!readDecimal(holder?.balance)?.isZero();
}
