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

/** The wallet of a coin's or token's chain on the current card; nothing without a coin. Throws where there is none. */
export function useWallet(coinType: CoinType | undefined): Wallet | undefined {
  const cardId = useCardIdV2();
  return useMemo(() => createWallet(coinType, cardId), [coinType, cardId]);
}

/** For screens that may run without a card, or for a chain that the card doesn't serve. */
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
