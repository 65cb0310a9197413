import { useRef } from 'react';
import { isBtcCoin } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { useOneAddressByFilter } from '@/services/wallets/walletHooks';
import { useCardIdV2 } from '@/state/currentCard';
import { HOLDINGS_PAUSE_MS, useRepeatInSight, useRetryInSight } from '@/ui/hooks/useRepeatedAnswer';
import { useTask } from '@/utils/hooks/useTask';
import { SECOND } from '@/utils/time';
import { refreshSpendableBalance } from './spendableBalance';

/** Between two looks at whether the outputs are still known. */
const PAUSE = 5 * SECOND;

/**
 * Refreshes what a Bitcoin address can spend while a form shows it. A new balance makes that unknown, and forms wait
 * for it. Nothing is asked for other coins.
 */
export function useRefreshBtcUtxoBalancesUseCase(coinType: CoinType, address = '') {
  const cardId = useCardIdV2();
  const holder = useOneAddressByFilter({ coinType, address });
  const isBitcoin = isBtcCoin(coinType) && !!holder;
  const isUnknown = isBitcoin && !holder.payload;
  const asked = useRef({ address: '', at: 0 });
  const { error, fetch } = useTask(async () => {
    asked.current = { address, at: Date.now() };
    if (cardId) await refreshSpendableBalance(cardId, coinType, address);
  });
  const look = async () => {
    const { current } = asked;
    if ((isUnknown && !error) || current.address !== address || Date.now() - current.at >= HOLDINGS_PAUSE_MS)
      await fetch();
  };
  useRepeatInSight(look, isBitcoin ? `${coinType} ${address} ${isUnknown}` : undefined, { pauseMs: PAUSE });
  useRetryInSight(isBitcoin && error, fetch);
  return { loading: isUnknown && !error, error: isUnknown ? error : undefined };
}
