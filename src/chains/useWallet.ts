import { useMemo } from 'react';
import { getMainCoin } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { useCardIdV2 } from '@/state/currentCard';
import { ObjectUtils } from '@/utils/objects';
import type { Wallet } from './wallet/wallet';
import { WalletFactory } from './walletFactory';

function createWallet(coinType: CoinType | undefined, cardId: string | undefined): Wallet | undefined {
  if (!coinType) return undefined;
  const currentCardId = ObjectUtils.checkNotNull(cardId, 'useWallet >>> card id is null.');
  return WalletFactory.createWallet(getMainCoin(coinType), currentCardId);
}

/** The wallet object of a coin's or token's chain for the current card. Undefined without a coin; throws without a card. */
export function useWallet(coinType: CoinType | undefined): Wallet | undefined {
  const cardId = useCardIdV2();
  return useMemo(() => createWallet(coinType, cardId), [coinType, cardId]);
}

/** Undefined instead of an error: for screens that may run without a card, or with a chain that it doesn't support. */
export function useWalletSafely(coinType: CoinType | undefined): Wallet | undefined {
  const cardId = useCardIdV2();
  return useMemo(() => {
    try {
      return createWallet(coinType, cardId);
    } catch (error) {
      console.error('useWalletSafely >>> error:', error);
      return undefined;
    }
  }, [coinType, cardId]);
}
