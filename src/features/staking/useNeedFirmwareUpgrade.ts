import type { CoinType } from '@/coins/coinType.table';
import { useCurrentCard } from '@/database/cards/cardHooks';
import { findHoldObstacle, UiAddCoinWalletItemStatus } from '@/services/wallets/canHold';
import { getQDFlowTypeByCardId } from '@/utils/cardId';

/** Whether the card's firmware is too old for the coin. An unknown version doesn't block. */
export function useNeedFirmwareUpgrade(coinType: CoinType): boolean {
  const { cardId, seVersion } = useCurrentCard() ?? {};
  if (!cardId) return false;
  const obstacle = findHoldObstacle(coinType, { flowType: getQDFlowTypeByCardId(cardId), seVersion });
  return obstacle === UiAddCoinWalletItemStatus.CannotSelect_NeedFirmwareUpdate;
}
